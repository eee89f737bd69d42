import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { RestingView } from "../../../platform/drawing/resting-view";
import { createSlot } from "../../../platform/slot";
import { answerOrAgain } from "../../../services/answer-or-look";
import type { Session } from "../../../services/http/session";
import { HomeGlowFill } from "../../../ui/glow/HomeGlowFill";
import { IsAboveKeyboard } from "../../../ui/keyboard/AboveKeyboard";
import { KeyboardScrollView } from "../../../ui/keyboard/KeyboardScrollView";
import { useKeyboardLift } from "../../../ui/keyboard/keyboard-lift";
import { useRowsMoved } from "../../../ui/rows-moved";
import { reportZone, type ZonePerson, zoneToken } from "../../core/clients/zones-client";
import { useShownPeople } from "../../core/people/use-shown-people";
import { useLiveRoom } from "../../live-video/use-live-room";
import { ZoneRoom } from "../../live-video/ZoneRoom";
import { INSET, STAGE_EDGE, StageArea } from "../../stages/stage-measures";
import { ZoneLiveStage } from "../../stages/ZoneLiveStage";
import { FailedNote } from "../FailedNote";
import { isUnderWay } from "../fight/next-look";
import type { FightNews } from "../fight/use-fight-news";
import type { LiveFights } from "../fight/use-zone-fights";
import { ZoneFight } from "../fight/ZoneFight";
import type { OpenedZone } from "../use-opened-zone";
import { LiveHeader } from "./LiveHeader";
import { useLiveZone } from "./use-live-zone";
import { useWayOut } from "./use-way-out";
import { useZoneMedia } from "./use-zone-media";
import { useZoneRoles } from "./use-zone-roles";
import { ZoneDock } from "./ZoneDock";
import { ZoneRoster } from "./ZoneRoster";
import { ZoneState } from "./ZoneState";

interface ZoneLiveProps {
  session: Session;
  /** The user is inside. */
  opened: OpenedZone;
  live: LiveFights;
  news: FightNews;
  /** The microphone was switched on before the user came in. */
  startMic: boolean;
  /** Of a leave or a new host; "" for none. */
  error: string;
  /** What is under way: "leave", or the id of who is made a host; "" for nothing. */
  busy: string;
  onLeave: () => void;
  onGiveHost: (person: ZonePerson) => void;
}

/** Inside a private zone: its people talk, write, and watch or fight the fight that is on. */
export function ZoneLive(props: ZoneLiveProps) {
  const { session, opened, live, news, startMic, error, busy, onLeave, onGiveHost } = props;
  const isLeaving = busy === "leave";
  const { zone, isOutOfReach, isBack } = useLiveZone(session, opened, isLeaving);
  const { id, people } = zone;
  const match = live.fights?.current;
  const fighters = isUnderWay(match) ? match : null;
  // A fight takes the stage by itself, where a touch would turn the camera, and leaves it so to the people, any of
  // whom a touch could make a host.
  const isResting = useRowsMoved([fighters?.id ?? "people"]);
  const isFighting = match?.you_are_in_it ?? false;

  const you = people.find(({ is_you }) => is_you);
  const room = useLiveRoom(() => zoneToken(session, id));
  const { openMics, status } = room;
  const media = useZoneMedia({ you, isFighting, startMic, hasJoined: status.joined });
  const roles = useZoneRoles({ session, zone, change: opened.change, busy, onGiveHost });
  const canNameHost = !isOutOfReach && !fighters;
  const { isHeld, leave } = useWayOut({ zone, canNameHost, onLeave });
  const [requests] = useState(() => createSlot<string>());
  async function askForFight({ user_id }: ZonePerson) {
    await media.ask();
    requests.put(user_id);
  }

  const { shown, follow } = useShownPeople(people.map(({ user_id }) => user_id).sort());
  const lift = useKeyboardLift();
  // Off the small picture, which can be pressed, unless the keyboard needs that room too.
  const paddingTop = fighters && lift === 0 ? INSET.height + 2 * STAGE_EDGE : 0;
  const state = <ZoneState {...{ status, isHeld }} onHear={room.visit.hear} />;
  return (
    <ZoneRoom
      room={room}
      // Who has gone has left the zone, whenever the server says so.
      isActive={zone.status === "live" && !isLeaving && isBack}
      isBack={isBack}
      mic={media.mic.isOn}
      camera={media.hasCamera}
      onMicFailed={media.onMicFailed}
    >
      <StageArea>
        <View style={styles.page}>
          <HomeGlowFill />
          {fighters && (
            <RestingView isResting={isResting} style={StyleSheet.absoluteFill}>
              <ZoneLiveStage
                {...{ people, fighters }}
                tiles={room.tiles}
                mic={media.canTalk ? media.mic : undefined}
                camera={media.hasCamera ? room.camera : undefined}
              />
            </RestingView>
          )}
          <LiveHeader
            count={people.length}
            pulse={live.fights?.pulse_balance ?? zone.pulse_balance}
            {...{ isLeaving, isHeld }}
            onLeave={leave}
            onReport={(reason, note) => answerOrAgain(() => reportZone(session, id, reason, note))}
          />
          <RestingView
            isResting={isResting}
            style={[styles.below, { paddingTop, paddingBottom: lift + 12 }]}
          >
            <IsAboveKeyboard value={true}>
              {/* It comes and goes by itself, and moves neither the people nor what pulse is sent by. */}
              {fighters && state}
              <KeyboardScrollView
                onScroll={({ nativeEvent }) => follow(nativeEvent)}
                style={fighters ? styles.band : styles.room}
                contentContainerStyle={styles.content}
              >
                <FailedNote title="Sound didn't open" error={room.error} />
                <FailedNote error={error} />
                <ZoneFight
                  {...{ session, zone, live, news, openMics, requests }}
                  isSensing={!isLeaving}
                />
                {!fighters && (
                  <ZoneRoster
                    {...{ zone, shown, roles, openMics }}
                    mic={media.mic}
                    onChallenge={(person) => void askForFight(person)}
                  />
                )}
              </KeyboardScrollView>
              {!fighters && state}
              <ZoneDock {...{ session, zone, roles, isFighting }} isLow={fighters !== null} />
            </IsAboveKeyboard>
          </RestingView>
        </View>
      </StageArea>
    </ZoneRoom>
  );
}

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
