/*
 * Shows that a zone is over, with any news of the user's fights below, and leaves back as the one
 * way on.
 */
import { StyleSheet, View } from "react-native";
import { GlowFrame } from "../../../ui/glow/GlowFrame";
import { StageBlank } from "../../core/look/StageBlank";
import { StageHeader } from "../../core/look/StageHeader";
import { zoneTag } from "../../core/look/zone-words";
import type { DoorProps } from "./ZoneDoor";

/**
 * There is no way in any more, so the door's error and isEntering have no place here.
 */
type ZoneEndedScreenProps = Pick<DoorProps, "zone" | "news" | "onBack">;

/** A zone that is over. */
export const ZoneEndedScreen = ({ zone, news, onBack }: ZoneEndedScreenProps) => (
  <GlowFrame
    header={<StageHeader title={zone.name} meta={zoneTag(zone.id)} onBack={onBack} />}
    onBack={onBack}
  >
    <View style={styles.content}>
      <StageBlank mark="ended" title="This zone has ended" cue="The recording is in the room." />
      {news}
    </View>
  </GlowFrame>
);

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: "center", gap: 12, padding: 20 },
});
