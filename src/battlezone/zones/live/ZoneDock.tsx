import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { RoomSound } from "../../core/stages/RoomSound";
import { HostCue } from "./HostCue";
import { ZoneChat } from "./ZoneChat";

interface ZoneDockProps extends ComponentProps<typeof ZoneChat>, ComponentProps<typeof RoomSound> {
  /** The user is the last host, so they can't leave. */
  isHeld: boolean;
}

/** At the foot of a private zone: what keeps the user from hearing or leaving it, and the chat. */
export const ZoneDock = ({ status, onHear, isHeld, ...chat }: ZoneDockProps) => (
  <View style={styles.dock}>
    {(isHeld || status.connecting || (status.joined && !status.canHear)) && (
      <View style={styles.row}>
        <RoomSound status={status} onHear={onHear} />
        {isHeld && <HostCue />}
      </View>
    )}
    <ZoneChat {...chat} />
  </View>
);

const styles = StyleSheet.create({
  dock: { flexShrink: 1, gap: 8, paddingHorizontal: 12 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
});
