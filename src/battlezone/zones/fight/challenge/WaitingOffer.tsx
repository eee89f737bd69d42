/*
 * Shows one unanswered challenge as a row with the other's name, the stake and a button to
 * withdraw it. It keeps no state: a press hands the whole offer to `onWithdraw`, and the progress
 * comes back through `busy`.
 */
import { StyleSheet, View } from "react-native";
import { CurrencyMark } from "../../../../ui/CurrencyMark";
import { glowLook, glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { pulseLabel } from "../../../../words/currency-label";
import type { ZoneOffer } from "../../../core/clients/zone-fights-client";
import { ZonePress } from "../../../core/look/ZonePress";
import { shownName } from "../../../core/people/person-name";

/**
 * Any text in `busy` disables the button, but only the offer's own id makes it look busy: with "b"
 * under way, the row of offer "a" is merely disabled.
 */
interface WaitingOfferProps {
  offer: ZoneOffer;
  /** What is under way: the offer's id while it is withdrawn. */
  busy: string;
  onWithdraw: (offer: ZoneOffer) => void;
}

/** Whom the user has challenged, and who hasn't answered yet. */
export function WaitingOffer({ offer, busy, onWithdraw }: WaitingOfferProps) {
  const name = shownName(offer.recipient_name);
  return (
    <View style={glowLook.row}>
      <View style={styles.words}>
        <Text style={glowText.line}>{`Waiting on ${name}`}</Text>
        <View style={glowLook.row}>
          <CurrencyMark id="pulse" />
          <Text style={glowText.label}>{pulseLabel(offer.stake)}</Text>
        </View>
      </View>
      <ZonePress
        label="Withdraw"
        aria-label={`Withdraw your challenge to ${name}`}
        tone="danger"
        disabled={busy !== ""}
        isBusy={busy === offer.id}
        onPress={() => onWithdraw(offer)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ words: { flex: 1, gap: 4 } });
