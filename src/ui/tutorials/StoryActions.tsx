import { StyleSheet, View } from "react-native";
import { homeSoftShadow } from "../look/shadows";
import { StoryPill } from "./StoryPill";

interface StoryActionsProps {
  label: string;
  onPress: () => void;
  quietLabel?: string;
  onQuiet: () => void;
  /** Room for the phone's own bar. */
  bottom: number;
}

/** The buttons at a story's foot. */
export function StoryActions({ label, onPress, quietLabel, onQuiet, bottom }: StoryActionsProps) {
  return (
    <View style={[styles.foot, { paddingBottom: bottom }]}>
      <StoryPill
        label={label}
        tone="light"
        onPress={onPress}
        style={styles.action}
        labelStyle={styles.label}
      />
      {quietLabel ? (
        <StoryPill
          label={quietLabel}
          tone="quiet"
          onPress={onQuiet}
          style={styles.quiet}
          labelStyle={styles.label}
        />
      ) : null}
    </View>
  );
}

/** How high the buttons stand, without the room below them. */
export const actionsHeight = (quietLabel?: string) => (quietLabel ? 120 : 64);

const styles = StyleSheet.create({
  foot: { position: "absolute", left: 20, right: 20, bottom: 0, gap: 8, paddingTop: 8 },
  action: { minHeight: 56, ...homeSoftShadow },
  quiet: { minHeight: 48 },
  label: { fontSize: 16, lineHeight: 20 },
});
