/*
 * Renders the conversation from top to bottom: heading, sent draft, busy line, verdict, result
 * cards, error and a button to the store. It holds no state, and each block has its own condition,
 * so an error can stand below results that are still passed in. The same verdict and results also
 * feed the announcement hook as one string.
 */
import { use } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useArrivalAnnounced } from "../../ui/use-announced";
import { MessageLine } from "../tools/MessageLine";
import { ResultPlace } from "../tools/ResultText";
import type { Exchange } from "../tools/use-exchange";
import { type Result, ResultCard } from "./ResultCard";

export interface TurnsProps {
  exchange: Exchange;
  heading?: string;
  /** What the tool is said to do while it works. */
  thinking: string;
  verdict?: string;
  /**
   * The order counts: a result's position is its key, and the first one may take the place from
   * context.
   */
  results: Result[];
  storeLabel: string;
  /**
   * Without it the store button is left out, even when the credits have run out.
   */
  onOpenStore?: () => void;
}

/** The draft that was sent, and what came of it. */
export function Turns({ exchange, heading, thinking, verdict, results, ...store }: TurnsProps) {
  // A missing verdict is filtered out and adds no blank line: results "A" and "B" alone give "A"
  // and "B" on two lines, and nothing back yet gives an empty string.
  useArrivalAnnounced([verdict, ...results.map(({ text }) => text)].filter(Boolean).join("\n"));
  // This ref goes to the verdict's caption if there is a verdict, or else to the label of card 0.
  // The other cards get null, so two elements never compete for it.
  const place = use(ResultPlace);
  return (
    <>
      {heading && (
        <Text role="heading" style={[glowText.caption, glowLook.tag]}>
          {heading}
        </Text>
      )}
      <Text style={styles.outgoing}>{exchange.sent}</Text>
      {exchange.busy && (
        <View style={styles.thinking}>
          <Dot size={8} color={homeOnGlow.ink} />
          <Text style={glowText.label}>{thinking}</Text>
        </View>
      )}
      {verdict && (
        <View style={styles.verdict}>
          <Text ref={place} style={glowText.caption}>
            Verdict
          </Text>
          <Text style={glowText.line}>{verdict}</Text>
        </View>
      )}
      {results.map((result, position) => (
        <ResultCard
          // biome-ignore lint/suspicious/noArrayIndexKey: two results can read alike.
          key={position}
          result={result}
          exchange={exchange}
          place={position === 0 && !verdict ? place : null}
        />
      ))}
      <MessageLine>{exchange.error}</MessageLine>
      {exchange.outOfCredits && store.onOpenStore && (
        <GlowButton large tone="bright" label={store.storeLabel} onPress={store.onOpenStore} />
      )}
    </>
  );
}

/**
 * Shared by the sent draft and the verdict; each then tightens one lower corner, right for the
 * draft and left for the verdict.
 */
const bubble: ViewStyle = {
  maxWidth: "85%",
  paddingHorizontal: 16,
  paddingVertical: 12,
  borderRadius: 22,
};

const styles = StyleSheet.create({
  outgoing: {
    ...glowText.line,
    color: homeOnGlow.plate,
    ...bubble,
    alignSelf: "flex-end",
    borderBottomRightRadius: 6,
    backgroundColor: homeOnGlow.ink,
  },
  thinking: { ...glowLook.pill, ...glowLook.chip, alignSelf: "flex-start" },
  verdict: {
    ...bubble,
    alignSelf: "flex-start",
    gap: 4,
    borderBottomLeftRadius: 6,
    backgroundColor: homeOnGlow.chip,
  },
});
