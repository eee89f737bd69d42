import { StyleSheet, View } from "react-native";
import { RoomMark } from "../../core/look/RoomMark";
import { ZoneReport } from "../../core/look/ZoneReport";
import { hereLabel } from "../../core/look/zone-words";
import { StageTop } from "../../stages/StageTop";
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
  return (
    <View style={styles.header}>
      <StageTop
        title="Private zone"
        leaveLabel="Leave room"
        {...{ isLeaving, isHeld, onLeave }}
        mark={<RoomMark label="Private zone" tone="live" />}
        style={styles.wide}
      >
        <View>
          <RoomMark label={hereLabel(count)} tone="quiet" />
        </View>
      </StageTop>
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
});
