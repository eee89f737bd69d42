import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { Exchange } from "../tools/use-exchange";

/** One of the lines that came back. */
export interface Result {
  label: string;
  text: string;
  /** Says something of the draft, and so never takes its place. */
  isVerdict: boolean;
}

interface ResultCardProps {
  result: Result;
  exchange: Exchange;
  /** Where the page finds the first of them. */
  place: ComponentProps<typeof Text>["ref"];
}

/** A press takes the line along, and into the field, from where it can be sent again. */
export function ResultCard({
  result: { label, text, isVerdict },
  exchange,
  place,
}: ResultCardProps) {
  const isCopied = exchange.copied === text;
  const take = () => {
    if (!isVerdict) exchange.typeDraft(text);
    exchange.copy(text);
  };
  return (
    <CalmButton
      aria-label={`${isVerdict ? "Copy" : "Use"} ${label}: ${text}`}
      aria-selected={isCopied}
      onPress={take}
      style={[glowLook.card, styles.card, isCopied && styles.copied]}
    >
      <Text ref={place} style={glowText.caption}>
        {label}
      </Text>
      <Text style={glowText.line}>{text}</Text>
      <Text style={glowText.caption}>
        {isCopied ? "Copied" : isVerdict ? "Tap to copy" : "Tap to use"}
      </Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  copied: { backgroundColor: homeOnGlow.plate, borderColor: homeOnGlow.ink },
});
