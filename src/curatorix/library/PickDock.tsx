import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GlowButton } from "../../ui/glow/GlowButton";
import type { Picking } from "./use-picking";

/** Ends the choosing, from under every page of it. */
export function PickDock({ picking: { picked, done } }: { picking: Picking }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.dock, { paddingBottom: Math.max(bottom, 16) }]}>
      <GlowButton
        large
        tone="bright"
        label={picked.length > 0 ? `Done · ${picked.length}` : "Done"}
        aria-label="Done"
        onPress={done}
      />
    </View>
  );
}

const styles = StyleSheet.create({ dock: { paddingTop: 8, paddingHorizontal: 20 } });
