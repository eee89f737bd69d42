/*
 * Draws one challenge to the user, with its answers. The offer dialog uses it large for a single
 * challenge and the challenge sheet uses it small in a list. It holds no state: the balance and
 * the shared busy text decide what can be pressed, and a press hands the whole offer back to the
 * caller.
 */
import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { pulseLabel } from "../../../../words/currency-label";
import type { ZoneOffer } from "../../../core/clients/zone-fights-client";
import { stan } from "../../../core/look/stan";
import { ZonePress } from "../../../core/look/ZonePress";
import { shownName } from "../../../core/people/person-name";
import { challengedYou } from "../fight-words";

export interface IncomingOfferProps {
  offer: ZoneOffer;
  /** How much pulse the user holds. */
  balance: number;
  /** What is under way: an offer's id while it is accepted, "decline-" before it while it is declined. */
  busy: string;
  /** The only thing that is asked. */
  isLarge?: boolean;
  /**
   * Both get the offer itself, so one pair of functions can serve a whole list.
   */
  onAccept: (offer: ZoneOffer) => void;
  onDecline: (offer: ZoneOffer) => void;
}

/** Somebody has challenged the user. */
export function IncomingOffer(props: IncomingOfferProps) {
  // The busy text may belong to something else, so any text locks both buttons, but only a match
  // makes one spin. For an offer "a1", "a1" marks Accept and "decline-a1" marks Decline.
  const { offer, balance, busy, isLarge = false, onAccept, onDecline } = props;
  const name = shownName(offer.sender_name);
  // A stake equal to the balance can still be paid: with 3 pulses, 3 is fine and 4 is short. This
  // blocks only Accept, so the user can always turn down what they can't afford.
  const isShort = offer.stake > balance;
  return (
    <View role="group" aria-label={challengedYou(offer)} style={styles.offer}>
      <Text style={isLarge ? glowText.headline : glowText.line}>{challengedYou(offer)}</Text>
      {isShort && <Text style={styles.short}>Not enough pulse.</Text>}
      <View style={glowLook.row}>
        <ZonePress
          grows
          label="Accept"
          aria-label={`Accept ${name}'s challenge for ${pulseLabel(offer.stake)}`}
          tone="accent"
          disabled={busy !== "" || isShort}
          isBusy={busy === offer.id}
          onPress={() => onAccept(offer)}
        />
        <ZonePress
          grows
          label="Decline"
          aria-label={`Decline ${name}'s challenge`}
          disabled={busy !== ""}
          isBusy={busy === `decline-${offer.id}`}
          onPress={() => onDecline(offer)}
        />
      </View>
    </View>
  );
}

/**
 * The colour comes after the spread, or the label's own colour could win.
 */
const styles = StyleSheet.create({
  offer: { gap: 10 },
  short: { ...glowText.label, color: stan.danger },
});
