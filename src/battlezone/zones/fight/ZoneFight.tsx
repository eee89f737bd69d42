/*
 * Puts together what a user sees of a private zone's fights, from the state that the caller passes
 * in as live and news. useTakePart supplies the user's actions with their busy and error state,
 * and useChallenges decides which offer is shown and whether the sheet is open. The stage holds a
 * fight under way, else a note on how the last one ended, else a note when nobody else is there.
 * The pulse bar, result dialog and challenges come after it.
 */
import { StyleSheet, View } from "react-native";
import type { Slot } from "../../../platform/slot";
import type { Session } from "../../../services/http/session";
import type { PrivateZone } from "../../core/clients/zones-client";
import { zoneGame } from "../../core/zone-games";
import { FailedNote } from "../FailedNote";
import { ZonePulseBar } from "../pulse/ZonePulseBar";
import { CurrentFight } from "./CurrentFight";
import { Challenges } from "./challenge/Challenges";
import { isUnderWay } from "./next-look";
import { ChallengeMark } from "./plates/ChallengeMark";
import { FightNote } from "./plates/FightNote";
import { ResultDialog } from "./plates/ResultDialog";
import { useChallenges } from "./use-challenges";
import type { FightNews } from "./use-fight-news";
import { useTakePart } from "./use-take-part";
import type { LiveFights } from "./use-zone-fights";

interface ZoneFightProps {
  session: Session;
  zone: PrivateZone;
  live: LiveFights;
  news: FightNews;
  /** Whose microphones are open, by their names in the live room. */
  openMics: ReadonlySet<string>;
  /** False while the user leaves: then no camera is read. */
  isSensing: boolean;
  /** Whom the user wants to challenge. */
  requests: Slot<string>;
}

/** The fights of a private zone. The server judges them; this follows what it says. */
export function ZoneFight(props: ZoneFightProps) {
  const { session, zone, live, news, openMics, isSensing, requests } = props;
  const { fights } = live;
  // Created before the challenges, because they are given part.complain to set or clear the error
  // that part holds.
  const part = useTakePart(session, zone.id, live, news.forgetEnd);
  const challenges = useChallenges(fights, requests, part.complain);
  // A result goes first: while one is shown no offer is passed on, so the two dialogs don't cover
  // each other. Once news.result is gone, challenges.offer counts again.
  const offer = news.result ? null : challenges.offer;

  // Without fights there is nothing to draw, so a failed load shows a note and a running one shows
  // nothing. The hooks stand above this return because they must run on every render.
  if (!fights) return live.hasFailed ? <FightNote about="unloaded" /> : null;
  const { current, incoming, pulse_balance } = fights;
  // True when the user is the only person, and also for an empty list, since every holds for no
  // elements.
  const isAlone = zone.people.every(({ is_you }) => is_you);
  return (
    <View style={styles.stack}>
      {!offer && !challenges.isOpen && <FailedNote error={part.error} />}
      {isUnderWay(current) ? (
        <CurrentFight
          {...{ live, part, isSensing }}
          match={current}
          game={zoneGame(zone.fight_type)}
          youId={zone.people.find(({ is_you }) => is_you)?.user_id ?? ""}
          tools={
            <ChallengeMark
              count={incoming.length}
              disabled={part.busy !== ""}
              onPress={challenges.open}
            />
          }
        />
      ) : news.end ? (
        <FightNote about={news.end} />
      ) : (
        isAlone && <FightNote about="alone" />
      )}
      {current?.status === "live" && !current.you_are_in_it && (
        <ZonePulseBar
          match={current}
          balance={pulse_balance}
          busy={part.about(current.id).busy}
          onSend={(fighterId, pulses) => void part.sendPulse(current.id, fighterId, pulses)}
        />
      )}
      <ResultDialog result={news.result} onClose={news.closeResult} />
      <Challenges {...{ fights, zone, openMics, part, offer }} shown={challenges} />
    </View>
  );
}

const styles = StyleSheet.create({ stack: { gap: 8 } });
