import type { ComponentProps } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { RoomSound } from "../../core/stages/RoomSound";
import { FoldedChat } from "./FoldedChat";
import { HostCue } from "./HostCue";
import { ZoneChat } from "./ZoneChat";

interface ZoneDockProps extends ComponentProps<typeof ZoneChat>, ComponentProps<typeof RoomSound> {
  /** The user fights, or will in a moment. */
  isFighting: boolean;
  /** The user is the last host, so they can't leave. */
  isHeld: boolean;
}

/** At the foot of a private zone: what keeps the user from hearing or leaving it, and the chat. */
export function ZoneDock({ status, onHear, isHeld, isFighting, ...chat }: ZoneDockProps) {
  const { height, fontScale } = useWindowDimensions();
  const isShort = height / fontScale < LEAST_HEIGHT;
  return (
    <View style={styles.dock}>
      {(isHeld || status.connecting || (status.joined && !status.canHear)) && (
        <View style={styles.row}>
          <RoomSound status={status} onHear={onHear} />
          {isHeld && <HostCue />}
        </View>
      )}
      {chat.isLow && isShort ? (
        // The user's own fight never begins behind an open chat.
        <FoldedChat key={String(isFighting)} {...chat} />
      ) : (
        <ZoneChat {...chat} />
      )}
    </View>
  );
}

/** Of a screen that has room for a fight, what is sent to its fighters, and the chat. */
const LEAST_HEIGHT = 740;

const styles = StyleSheet.create({
  dock: { flexShrink: 1, gap: 8, paddingHorizontal: 12 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
});
