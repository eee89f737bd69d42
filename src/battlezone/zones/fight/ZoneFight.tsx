import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useSteady } from "../../../platform/steady";
import type { Session } from "../../../services/http/session";
import type { ZoneFights } from "../../core/zone-fights-client";
import type { PrivateZone } from "../../core/zones-client";
import type { Fighters } from "../../stages/fighter-seats";
import { FailedNote } from "../FailedNote";
import { ZonePulseBar } from "../pulse/ZonePulseBar";
import { CurrentFight } from "./CurrentFight";
import { ChallengeSheet } from "./challenge/ChallengeSheet";
import { OfferDialog } from "./challenge/OfferDialog";
import { isUnderWay } from "./next-look";
import { ChallengeMark } from "./plates/ChallengeMark";
import { FightNote } from "./plates/FightNote";
import { ResultDialog } from "./plates/ResultDialog";
import { type ChallengeRequest, useChallenges } from "./use-challenges";
import { useDroppedFight } from "./use-dropped-fight";
import { useFightActs } from "./use-fight-acts";
import { useLatestResult } from "./use-latest-result";
import { useZoneFights } from "./use-zone-fights";
import { zoneGame } from "./zone-game";

interface ZoneFightProps {
  session: Session;
  zone: PrivateZone;
  /** Whose microphones are open, by their names in the live room. */
  openMics: ReadonlySet<string>;
  /** False while the user leaves: then no camera is read. */
  isSensing: boolean;
  challenge: ChallengeRequest | null;
  /** Whether the user fights, or will in a moment: then the others see their camera. */
  onPublish: (isFighting: boolean) => void;
  /** Who is on the stage; null between two fights. */
  onFighters: (fighters: Fighters | null) => void;
  /** How much pulse the user holds. */
  onPulse: (balance: number) => void;
}

/** The fights of a private zone. The server judges them; this follows what it says. */
export function ZoneFight(props: ZoneFightProps) {
  const { session, zone, openMics, isSensing, challenge } = props;
  const live = useZoneFights(session, zone.id);
  const { fights } = live;
  useReports(fights, props);

  const dropped = useDroppedFight(fights);
  const acts = useFightActs(session, zone.id, live, dropped.forget);
  const latest = useLatestResult(fights?.result);
  const challenges = useChallenges(fights, challenge, acts.complain);
  const offer = latest.result ? null : challenges.offer;

  if (!fights) return live.hasFailed ? <FightNote about="unloaded" /> : null;
  const { current, incoming, pulse_balance } = fights;
  const isAlone = zone.people.every(({ is_you }) => is_you);
  return (
    <View style={styles.stack}>
      {isUnderWay(current) ? (
        <CurrentFight
          {...{ live, acts, isSensing }}
          match={current}
          game={zoneGame(zone.fight_type)}
          youId={zone.people.find(({ is_you }) => is_you)?.user_id ?? ""}
          tools={
            <ChallengeMark
              count={incoming.length}
              disabled={acts.busy !== ""}
              onPress={challenges.open}
            />
          }
        />
      ) : dropped.isDropped ? (
        <FightNote about="dropped" />
      ) : (
        isAlone && <FightNote about="alone" />
      )}
      {current?.status === "live" && !current.you_are_in_it && (
        <ZonePulseBar
          match={current}
          balance={pulse_balance}
          isBusy={acts.busy === "pulse"}
          onSend={acts.back}
        />
      )}
      {!offer && !challenges.isOpen && <FailedNote error={acts.error} />}
      <ResultDialog result={latest.result} onClose={latest.close} />
      <OfferDialog
        offer={offer}
        count={incoming.length}
        balance={pulse_balance}
        busy={acts.busy}
        error={acts.error}
        onAccept={acts.accept}
        onDecline={acts.decline}
        onShowAll={() => {
          challenges.dismiss();
          challenges.open();
        }}
        onClose={challenges.dismiss}
      />
      <ChallengeSheet
        visible={challenges.isOpen}
        {...{ fights, zone, openMics }}
        targetId={challenges.targetId}
        stakeText={challenges.stakeText}
        busy={acts.busy}
        error={acts.error}
        onPick={(userId) => {
          challenges.setTarget(userId);
          acts.complain("");
        }}
        onStake={challenges.setStake}
        onSend={(userId, stake) => {
          challenges.close();
          void acts.challenge(userId, stake, challenges.hasAsked);
        }}
        onWithdraw={acts.withdraw}
        onAccept={acts.accept}
        onDecline={acts.decline}
        onClose={challenges.close}
      />
    </View>
  );
}

/** Tells the live zone what it needs to know of the fights, each time that it changes. */
function useReports(
  fights: ZoneFights | undefined,
  { onPublish, onFighters, onPulse }: ZoneFightProps,
): void {
  const latest = useSteady({ onPublish, onFighters, onPulse });
  const isFighting = fights?.current?.you_are_in_it;
  const balance = fights?.pulse_balance;
  const match = fights && isUnderWay(fights.current) ? fights.current : null;
  const { sender_id = "", sender_name = "", recipient_id = "", recipient_name = "" } = match ?? {};

  useEffect(() => latest.onPublish(isFighting ?? false), [latest, isFighting]);
  useEffect(() => {
    if (balance !== undefined) latest.onPulse(balance);
  }, [latest, balance]);
  useEffect(() => {
    const fighters = { sender_id, sender_name, recipient_id, recipient_name };
    latest.onFighters(sender_id ? fighters : null);
  }, [latest, sender_id, sender_name, recipient_id, recipient_name]);
}

const styles = StyleSheet.create({ stack: { gap: 8 } });
