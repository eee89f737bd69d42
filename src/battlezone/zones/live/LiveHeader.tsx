import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { homeOnGlow } from "../../../ui/glow/glow";
import { BackButton } from "../../../ui/HeaderRow";
import { RoomMark } from "../../core/look/RoomMark";
import { ZoneReport } from "../../core/look/ZoneReport";
import { hereLabel } from "../../core/look/zone-words";
import { PulseCount } from "../pulse/PulseCount";

interface LiveHeaderProps {
  /** How many are inside. */
  count: number;
  pulse: number;
  isLeaving: boolean;
  /** The user can't leave right now. */
  isHeld: boolean;
  onLeave: () => void;
  onReport: (reason: string, note: string) => Promise<unknown>;
}

/** The top of a private zone, also over the pictures of a fight. */
export function LiveHeader(props: LiveHeaderProps) {
  const { count, pulse, isLeaving, isHeld, onLeave, onReport } = props;
  const leave = {
    "aria-busy": isLeaving,
    disabled: isLeaving || isHeld,
    onPress: onLeave,
  };
  return (
    <View style={styles.header}>
      <View style={[styles.row, styles.wide]}>
        <BackButton label="Leave room" edge={homeOnGlow.chipLine} {...leave} />
        <View style={styles.name}>
          <RoomMark label="Private zone" tone="live" />
        </View>
        <View>
          <RoomMark label={hereLabel(count)} tone="quiet" />
        </View>
        <GlowButton label="Leave" aria-label="Leave room" {...leave} style={styles.leave} />
      </View>
      <View style={styles.row}>
        <View>
          <PulseCount balance={pulse} />
        </View>
        <ZoneReport onSend={onReport} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    pointerEvents: "box-none",
    alignItems: "flex-end",
    paddingHorizontal: 8,
    paddingTop: 8,
  },
  row: { flexDirection: "row", alignItems: "center", gap: 6 },
  wide: { alignSelf: "stretch" },
  name: { flexGrow: 1, flexShrink: 1 },
  leave: { paddingHorizontal: 8 },
});
