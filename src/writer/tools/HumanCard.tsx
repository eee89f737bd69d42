/*
 * Shows the humanized text in a card and lets the user copy it or turn to another version.
 * Everything comes from the exchange: HumanCard works the button for the next version, while
 * HumanResult reads the flags and chooses between a waiting word, an empty state and the text
 * itself. Neither keeps state of its own.
 */
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { useArrivalAnnounced } from "../../ui/use-announced";
import { Awaiting, CardFoot, CardHead, Speed } from "./card-parts";
import { ResultText } from "./ResultText";
import type { Exchange } from "./use-exchange";
import { HUMANIZE } from "./writer-tools";

const HUMAN_EMPTY = {
  quote: '"Awaiting your draft..."',
  lede: "Your text will be rewritten to sound genuinely human, conversational, and effortless—right here in crisp typography.",
};

export function HumanCard({ exchange }: { exchange: Exchange }) {
  const { results } = exchange;
  return (
    <View style={glowLook.card}>
      <CardHead icon={icons.pencil} title="Human Polish">
        <IconButton
          label="Next polish"
          icon={icons.sparkle}
          disabled={results.length < 2}
          onPress={() => exchange.showNext(results.length)}
        />
      </CardHead>
      <HumanResult exchange={exchange} />
      <CardFoot dot={HUMANIZE.accent}>
        <Speed />
      </CardFoot>
    </View>
  );
}

/**
 * Being busy wins over having results, so an earlier text is not shown as if it were the new one.
 */
function HumanResult({ exchange }: { exchange: Exchange }) {
  const { busy, results, shown, copied, copy } = exchange;
  const result = results[shown];
  // Runs before the early returns because hooks must be called in the same order at every render.
  // With no result it is given an empty string.
  useArrivalAnnounced(result?.text ?? "");
  if (busy) return <ResultText text="Humanizing…" />;
  if (!result) {
    return (
      <View
        accessible
        accessibilityRole="text"
        aria-label="Awaiting your draft"
        style={styles.area}
      >
        <Awaiting {...HUMAN_EMPTY} />
      </View>
    );
  }
  // The quotation marks are for the eye only: for the text Hi the card shows "Hi" but copies Hi.
  // The aria-label repeats the text because it replaces what a screen reader would take from the
  // children.
  return (
    <CalmButton
      aria-label={copied ? "Copied" : `Copy polished text: ${result.text}`}
      onPress={() => copy(result.text)}
      style={styles.area}
    >
      <ResultText text={`"${result.text}"`} />
      <Text style={glowText.caption}>{copied ? "Copied" : "Tap to copy"}</Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  area: { gap: 8 },
});
