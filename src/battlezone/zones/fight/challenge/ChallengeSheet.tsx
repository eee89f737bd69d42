import { View } from "react-native";
import { glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { pulseLabel } from "../../../../words/currency-label";
import type { ZoneFights, ZoneOffer } from "../../../core/clients/zone-fights-client";
import type { PrivateZone } from "../../../core/clients/zones-client";
import { ZonePress } from "../../../core/look/ZonePress";
import { ZoneSheet } from "../../../core/look/ZoneSheet";
import { pairOf, pulseHoldLine } from "../fight-words";
import { stakeOf } from "../stake";
import { IncomingOffer } from "./IncomingOffer";
import { PickGrid } from "./PickGrid";
import { StakePicker } from "./StakePicker";
import { WaitingOffer } from "./WaitingOffer";

interface ChallengeSheetProps {
  visible: boolean;
  fights: ZoneFights;
  zone: PrivateZone;
  /** Whose microphones are open, by their names in the live room. */
  openMics: ReadonlySet<string>;
  /** Who is to be challenged; null for nobody yet. */
  targetId: string | null;
  /** The stake as it was typed. */
  stakeText: string;
  /**
   * What is under way: "send-" and the id of who is challenged, an offer's id while it is accepted or
   * withdrawn, "decline-" before it while it is declined; "" for nothing.
   */
  busy: string;
  /** What failed last, if it shows here. */
  error: string;
  onPick: (userId: string) => void;
  onStake: (typed: string) => void;
  onSend: (userId: string, stake: number) => void;
  onWithdraw: (offer: ZoneOffer) => void;
  onAccept: (offer: ZoneOffer) => void;
  onDecline: (offer: ZoneOffer) => void;
  onClose: () => void;
}

/** Challenges somebody in the zone to a fight, and answers those who challenge the user. */
export function ChallengeSheet(props: ChallengeSheetProps) {
  const { visible, fights, zone, openMics, targetId, stakeText, busy, error } = props;
  const { pulse_balance: balance, outgoing, incoming, queue } = fights;
  // They may have left the zone.
  const target = zone.people.find(({ user_id }) => user_id === targetId);
  const name = target?.display_name.trim();
  const stake = stakeOf(stakeText);
  const isAbove = stake !== null && stake > balance;
  const isLocked = busy !== "" || outgoing !== undefined;

  function send() {
    if (target && stake !== null) props.onSend(target.user_id, stake);
  }
  return (
    <ZoneSheet
      visible={visible}
      title={name ? `Challenge ${name}` : "Challenge"}
      error={error}
      onClose={props.onClose}
      footer={
        <ZonePress
          isFilled
          label="Send challenge"
          disabled={!target || stake === null || isAbove || isLocked}
          isBusy={busy === `send-${targetId}`}
          onPress={send}
        />
      }
    >
      <View>
        <Text style={glowText.lede}>A stare-off. The stake can be 0.</Text>
        <Text style={glowText.lede}>{pulseHoldLine(balance)}</Text>
      </View>
      {outgoing && (
        <WaitingOffer
          key={outgoing.id}
          offer={outgoing}
          busy={busy}
          onWithdraw={props.onWithdraw}
        />
      )}
      {incoming.map((offer) => (
        <IncomingOffer
          key={offer.id}
          {...{ offer, balance, busy }}
          onAccept={props.onAccept}
          onDecline={props.onDecline}
        />
      ))}
      {queue.map((match, place) => (
        <Text key={match.id} style={glowText.label}>
          {[place === 0 ? "Next" : "Waiting", pairOf(match), pulseLabel(match.stake)].join(" · ")}
        </Text>
      ))}
      <Text role="heading" style={glowText.title}>
        Pick someone
      </Text>
      {outgoing && <Text style={glowText.lede}>Withdraw the open one first.</Text>}
      <PickGrid
        people={zone.people.filter(({ is_you }) => !is_you)}
        openMics={openMics}
        pickedId={targetId}
        disabled={isLocked}
        onPick={props.onPick}
      />
      <StakePicker stakeText={stakeText} most={balance} onStake={props.onStake} />
      {isAbove && <Text style={glowText.line}>That stake is above your pulse.</Text>}
    </ZoneSheet>
  );
}
