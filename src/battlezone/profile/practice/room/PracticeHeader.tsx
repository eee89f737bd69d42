import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../../../ui/glow/GlowButton";
import { homeOnGlow } from "../../../../ui/glow/glow";
import { BackButton } from "../../../../ui/HeaderRow";
import { RoomMark } from "../../../core/look/RoomMark";

interface PracticeHeaderProps {
  clock: string;
  isLeaving: boolean;
  onLeave: () => void;
}

/** Over the picture: the run's clock, and the way out. */
export function PracticeHeader({ clock, isLeaving, onLeave }: PracticeHeaderProps) {
  const way = { disabled: isLeaving, onPress: onLeave };
  return (
    <View style={styles.header}>
      <BackButton label="Leave practice" edge={homeOnGlow.chipLine} {...way} />
      <View style={styles.clock}>
        <RoomMark label={clock} tone="live" />
      </View>
      <GlowButton label="Leave" aria-label="Leave practice" {...way} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 12,
  },
  clock: { flexGrow: 1, flexShrink: 1 },
});
