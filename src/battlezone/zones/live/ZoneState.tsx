import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { glowLook } from "../../../ui/glow/glow-look";
import { RoomSound } from "../../stages/RoomSound";
import { HostCue } from "./HostCue";

interface ZoneStateProps extends ComponentProps<typeof RoomSound> {
  /** The user is the last host, so they can't leave. */
  isHeld: boolean;
}

/** What keeps the user from hearing a private zone, or from leaving it. */
export const ZoneState = ({ status, onHear, isHeld }: ZoneStateProps) =>
  (isHeld || status.connecting || (status.joined && !status.canHear)) && (
    <View style={[glowLook.wrap, styles.row]}>
      <RoomSound status={status} onHear={onHear} />
      {isHeld && <HostCue />}
    </View>
  );

const styles = StyleSheet.create({ row: { paddingHorizontal: 12 } });
