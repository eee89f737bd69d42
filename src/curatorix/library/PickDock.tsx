/*
 * Shows the button that ends picking and counts what is picked.
 */
import { StyleSheet } from "react-native";
import { Dock } from "../../ui/glow/Dock";
import { GlowButton } from "../../ui/glow/GlowButton";
import type { Picking } from "./use-picking";

/** Ends the choosing, from under every page of it. */
export function PickDock({ picking: { picked, done } }: { picking: Picking }) {
  // Three picked finds read "Done · 3", and none reads "Done". The spoken label stays "Done"
  // whatever the count.
  return (
    <Dock space={16} style={styles.dock}>
      <GlowButton
        large
        tone="bright"
        label={picked.length > 0 ? `Done · ${picked.length}` : "Done"}
        aria-label="Done"
        onPress={done}
      />
    </Dock>
  );
}

const styles = StyleSheet.create({ dock: { paddingHorizontal: 20 } });
