import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Session } from "../../../services/http/session";
import { IsAboveKeyboard } from "../../../ui/AboveKeyboard";
import { HomeGlowFill } from "../../../ui/glow/HomeGlowFill";
import { KeyboardScrollView } from "../../../ui/KeyboardScrollView";
import { useKeyboardLift } from "../../../ui/keyboard-lift";
import { useLiveChat } from "../../core/chat/use-live-chat";
import { useZoneBack } from "../../core/look/use-zone-back";
import { useShownPeople } from "../../core/people/use-shown-people";
import {
  listZoneChat,
  type PrivateZone,
  reportZone,
  sendZoneChat,
  type ZonePerson,
  zoneToken,
} from "../../core/zones-client";
import { releaseLiveVisit } from "../../live-video/release-live-visit";
import { ZoneRoom } from "../../live-video/ZoneRoom";
import { ZoneLiveStage } from "../../stages/ZoneLiveStage";
import { FailedNote } from "../FailedNote";
import { isUnderWay } from "../fight/next-look";
import type { ChallengeRequest } from "../fight/use-challenges";
import { useZoneFights } from "../fight/use-zone-fights";
import { ZoneFight } from "../fight/ZoneFight";
import { LiveHeader } from "./LiveHeader";
import { isLastHost } from "./last-host";
import { useLiveZone } from "./use-live-zone";
import { useZoneMedia } from "./use-zone-media";
import { useZoneRoles } from "./use-zone-roles";
import { ZoneDock } from "./ZoneDock";
import { ZoneRoster } from "./ZoneRoster";

interface ZoneLiveProps {
  session: Session;
  /** The user is inside. */
  zone: PrivateZone;
  /** The microphone was switched on before the user came in. */
  startMic: boolean;
  /** Of a leave or a new host; "" for none. */
  error: string;
  /** What is under way: "leave", or the id of who is made a host; "" for nothing. */
  busy: string;
  onLeave: () => void;
  onGiveHost: (person: ZonePerson) => void;
  /** Hears of each change of the zone. */
  onZone: (zone: PrivateZone) => void;
}

/** Inside a private zone: its people talk, write, and watch or fight the fight that is on. */
export function ZoneLive(props: ZoneLiveProps) {
  const { session, startMic, error, busy, onLeave } = props;
  const isLeaving = busy === "leave";
  const { zone, save, isOutOfReach } = useLiveZone({ ...props, isLeaving });
  const { id, people } = zone;

  const fights = useZoneFights(session, id);
  const match = fights.fights?.current;
  const fighters = isUnderWay(match) ? match : null;
  // Once a fight is agreed on, the others see who fights in it.
  const isFighting = match?.you_are_in_it ?? false;
  const [challenge, setChallenge] = useState<ChallengeRequest | null>(null);

  const you = people.find(({ is_you }) => is_you);
  const hasMicRole = Boolean(you?.is_host || you?.is_speaker);
  const canTalk = hasMicRole || isFighting;
  const media = useZoneMedia({ canTalk, isFighting, startMic });
  const [openMics, setOpenMics] = useState<ReadonlySet<string>>(NOBODY);

  const roles = useZoneRoles({ ...props, zone, save });
  const chat = useLiveChat({
    place: [session.deviceKey, "zone chat", id],
    isOver: zone.status === "ended",
    list: (part) => listZoneChat(session, id, part),
    say: (words) => sendZoneChat(session, id, words),
  });
  const { shown, follow } = useShownPeople(people.map(({ user_id }) => user_id).sort());

  // Who can't reach the zone can't name a host there either.
  const isHeld = isLastHost(zone) && !isOutOfReach;
  function leave() {
    if (busy || isHeld) return;
    releaseLiveVisit();
    onLeave();
  }
  useZoneBack(true, () => {
    leave();
    return true;
  });

  async function askForFight({ user_id: userId }: ZonePerson) {
    await media.ask();
    setChallenge({ userId });
  }

  const lift = useKeyboardLift();
  return (
    <ZoneRoom
      roomId={id}
      isActive={zone.status === "live" && !isLeaving}
      loadToken={() => zoneToken(session, id)}
      mic={media.mic.isOn}
      camera={media.hasCamera}
      onStatus={media.setStatus}
      onOpenMics={setOpenMics}
      onMediaError={media.setError}
    >
      {(tiles, camera, hear) => (
        <View style={styles.page}>
          <HomeGlowFill />
          {fighters && (
            <View style={StyleSheet.absoluteFill}>
              <ZoneLiveStage
                {...{ people, tiles, fighters }}
                mic={canTalk ? media.mic : undefined}
                camera={media.hasCamera ? camera : undefined}
              />
            </View>
          )}
          <LiveHeader
            count={people.length}
            pulse={fights.fights?.pulse_balance ?? zone.pulse_balance}
            {...{ isLeaving, isHeld }}
            onLeave={leave}
            onReport={(reason, note) => reportZone(session, id, reason, note)}
          />
          <View style={[styles.below, { paddingBottom: lift + 12 }]}>
            <IsAboveKeyboard value={true}>
              <KeyboardScrollView
                onScroll={({ nativeEvent }) => follow(nativeEvent)}
                style={fighters ? styles.band : styles.room}
                contentContainerStyle={styles.content}
              >
                <ZoneFight
                  {...{ session, zone, openMics, challenge }}
                  live={fights}
                  isSensing={!isLeaving}
                />
                <FailedNote title="Sound didn't open" error={media.error} />
                <FailedNote error={error} />
                {!fighters && (
                  <ZoneRoster
                    {...{ zone, shown, roles, openMics }}
                    mic={{
                      ...media.mic,
                      canSwitch: hasMicRole,
                      isReady: media.status.joined,
                    }}
                    onChallenge={(person) => void askForFight(person)}
                  />
                )}
              </KeyboardScrollView>
              <ZoneDock
                {...{ chat, zone, roles, isHeld, isFighting }}
                status={media.status}
                onHear={hear}
                isLow={fighters !== null}
              />
            </IsAboveKeyboard>
          </View>
        </View>
      )}
    </ZoneRoom>
  );
}

const NOBODY: ReadonlySet<string> = new Set();

const styles = StyleSheet.create({
  page: { flex: 1 },
  below: {
    pointerEvents: "box-none",
    flex: 1,
    justifyContent: "flex-end",
    gap: 8,
  },
  room: { flex: 1 },
  // Over the pictures of a fight it is as high as it needs to be.
  band: { flexGrow: 0, flexShrink: 1 },
  // Not around it: the shadows of its cards would be cut off.
  content: { gap: 12, paddingHorizontal: 12 },
});
