/*
 * Offers one stake through quick buttons, a stepper and a number field. It holds no state: all
 * three hand their new text to `onStake`, and what shows follows from the `stakeText` that comes
 * back. Quick stakes and the raise button are checked against `most` beforehand, while typed text
 * passes as it is and goes through `capStake` when the field loses focus.
 */
import { StyleSheet, View } from "react-native";
import { announce } from "../../../../platform/announce";
import { CurrencyMark } from "../../../../ui/CurrencyMark";
import { GlowButton } from "../../../../ui/glow/GlowButton";
import { GlowField } from "../../../../ui/glow/GlowField";
import { pulseLabel } from "../../../../words/currency-label";
import { Stepper } from "../../../core/look/Stepper";
import { capStake, stakeOf, stepStake } from "../stake";

interface StakePickerProps {
  /** The stake as it was typed. */
  stakeText: string;
  /** The highest stake that the user can pay. */
  most: number;
  /**
   * Hears each keystroke uncapped, so the text may be empty or above `most` until the field is
   * left.
   */
  onStake: (typed: string) => void;
}

const QUICK_STAKES = [0, 1, 5, 10, 20];
/** As long as the highest stake. */
const MOST_DIGITS = 6;

export const StakePicker = ({ stakeText, most, onStake }: StakePickerProps) => (
  <>
    <View style={styles.quick}>
      {QUICK_STAKES.map((stake) => {
        // Compared as text, so neither "" nor "05" marks a button, though "5" does.
        const isChosen = stakeText === String(stake);
        return (
          <GlowButton
            key={stake}
            label={String(stake)}
            aria-label={`Stake ${pulseLabel(stake)}`}
            aria-selected={isChosen}
            tone={isChosen ? "bright" : "quiet"}
            disabled={stake > most}
            onPress={() => onStake(String(stake))}
            style={styles.stake}
          />
        );
      })}
    </View>
    <Stepper
      labels={{ fewer: "Lower the stake", more: "Raise the stake" }}
      canLower
      canRaise={(stakeOf(stakeText) ?? 0) + 1 <= most}
      onStep={(step) => {
        // Worked out once, so that the parent and the announcement get the same stake; `stakeText`
        // still holds the old one here.
        const stake = stepStake(stakeText, step, most);
        onStake(stake);
        // A field speaks only as it is typed in.
        announce(pulseLabel(Number(stake)));
      }}
    >
      <GlowField
        aria-label="Pulse stake"
        placeholder="0"
        keyboardType="number-pad"
        maxLength={MOST_DIGITS}
        value={stakeText}
        onChangeText={onStake}
        onBlur={() => onStake(capStake(stakeText, most))}
        after={<CurrencyMark id="pulse" size={20} />}
        fieldStyle={styles.field}
      />
    </Stepper>
  </>
);

const styles = StyleSheet.create({
  quick: { flexDirection: "row", gap: 6 },
  stake: { flex: 1, paddingHorizontal: 4 },
  field: { flexShrink: 1, width: 132 },
});
