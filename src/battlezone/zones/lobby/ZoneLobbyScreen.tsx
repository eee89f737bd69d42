import { useState } from "react";
import { StyleSheet } from "react-native";
import type { Session } from "../../../services/http/session";
import { useAnswer } from "../../../services/server-data/use-answer";
import { DsLoadingWheel } from "../../../ui/ds/DsLoadingWheel";
import { CountedHeading } from "../../../ui/glow/CountedHeading";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowFrame } from "../../../ui/glow/GlowFrame";
import { WhyEmpty } from "../../../ui/glow/WhyEmpty";
import { KeyboardScrollView } from "../../../ui/keyboard/KeyboardScrollView";
import { Rows } from "../../../ui/Rows";
import { listRoomZones, type PrivateZone } from "../../core/clients/zones-client";
import { StageBlank } from "../../core/look/StageBlank";
import { StageHeader } from "../../core/look/StageHeader";
import { NewZone, type NewZoneTold, type RoomPick } from "./NewZone";
import { ZoneRow } from "./ZoneRow";
import { ZonesFailed } from "./ZonesFailed";
import { ZonesOpening } from "./ZonesOpening";

const EVERY_MS = 4_000;

interface ZoneLobbyScreenProps extends RoomPick {
  session: Session;
  /** What is under way; "" for nothing. */
  busy: string;
  /** Why no zone could be opened. */
  error: string;
  /** Why it shows in place of a zone; "" without a reason. */
  whyHere: string;
  /** `zones` are those of the room, as they show. */
  onCreate: (zones: PrivateZone[] | undefined, ...zone: NewZoneTold) => void;
  onOpen: (zone: PrivateZone) => void;
  onClose: () => void;
}

/** The private zones of a room, and the form for a new one. */
export function ZoneLobbyScreen(props: ZoneLobbyScreenProps) {
  const { session, busy, error, whyHere, onCreate, onOpen, onClose, ...pick } = props;
  const zones = useAnswer({
    queryKey: [session.deviceKey, "zones", pick.roomId],
    ask: () => listRoomZones(session, pick.roomId),
    failed: "Could not open the zone",
    refetchInterval: busy ? false : EVERY_MS,
    // By the next time others may have come, and the user may have left.
    gcTime: 0,
  });
  // Once the form is there, it stays while the zones of another room load.
  const [hasOpened, setOpened] = useState(false);
  if (zones.answer && !hasOpened) setOpened(true);

  // Whoever is let into the room again reads no more why they were put out of it.
  const [toldBefore, setToldBefore] = useState("");
  if (!zones.answer && zones.error && toldBefore !== whyHere) setToldBefore(whyHere);

  if (!zones.answer && zones.error) {
    return <ZonesFailed error={zones.error} onTryAgain={zones.reload} onClose={onClose} />;
  }
  if (!hasOpened) return <ZonesOpening onClose={onClose} />;

  const room = pick.rooms?.find(({ id }) => id === pick.roomId)?.name;
  const meta = room ? `In ${room}.` : "Create one, or open a live one.";
  return (
    <GlowFrame
      header={<StageHeader title="Private zone" meta={meta} onBack={onClose} />}
      onBack={onClose}
    >
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <ErrorNote error={whyHere === toldBefore ? "" : whyHere} />
        <NewZone
          {...pick}
          deviceKey={session.deviceKey}
          error={error}
          isCreating={busy === "create"}
          onCreate={(...zone) => onCreate(zones.answer, ...zone)}
        />
        <CountedHeading title="Live now" />
        {zones.isFirstLoad && <DsLoadingWheel onGlow label="Opening zones" />}
        {zones.answer?.length === 0 && (
          <WhyEmpty
            error={zones.error}
            isTold={busy !== "" || zones.error === error}
            onTryAgain={zones.reload}
          >
            <StageBlank mark="quiet" title="No zone is live" cue="Create one." />
          </WhyEmpty>
        )}
        <Rows style={styles.rows}>
          {zones.answer?.map((zone) => (
            <ZoneRow key={zone.id} zone={zone} onPress={() => onOpen(zone)} />
          ))}
        </Rows>
      </KeyboardScrollView>
    </GlowFrame>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  rows: { gap: 10 },
});
