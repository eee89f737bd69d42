/*
 * Builds the grammar tool's page by filling the slots of the shared ToolFrame. One call of
 * useTonedExchange yields the tone, its setter and the exchange. The exchange goes both to the
 * frame, whose dock sends the draft, and to FixCard in the page's body. The chips set the tone and
 * the card is given the same value, so the two stay in step.
 */
import { StyleSheet } from "react-native";
import { ChoiceChips } from "../../ui/glow/ChoiceChips";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { WriterIcon } from "../../ui/WriterIcon";
import { FixCard } from "./FixCard";
import { ToolFrame } from "./ToolFrame";
import { FIX_TONES } from "./tone-choices";
import { useTonedExchange } from "./use-exchange";
import { FIX } from "./writer-tools";
import type { WriterViewProps } from "./writer-view";

export function GrammarFixView(props: WriterViewProps) {
  const { tone, pickTone, exchange } = useTonedExchange(FIX, FIX_TONES, props);
  return (
    <ToolFrame
      tool={FIX}
      exchange={exchange}
      onOpenStore={props.onOpenStore}
      signature={
        <>
          <Text style={styles.signature}>clean</Text>
          <Text numberOfLines={1} style={styles.ease}>
            • Zero Friction
          </Text>
        </>
      }
      mark={<WriterIcon name="grammar" size={30} color={homeOnGlow.ink} />}
      beforeField={<IconButton label="Speech to text" icon={icons.microphone} />}
      choices={<ChoiceChips choices={FIX_TONES} chosen={tone} onChoose={pickTone} />}
    >
      <FixCard exchange={exchange} tone={tone} />
      <Text style={styles.tip}>⚡ Cleans up slang, syntax & clumsy tone</Text>
    </ToolFrame>
  );
}

/**
 * In ease the color and fontSize must stay after the two spreads, since later keys win. With
 * flexShrink the phrase can give way to the word beside it and be cut at its one line.
 */
const styles = StyleSheet.create({
  signature: { ...glowText.lede, ...italicFace() },
  tip: { ...glowText.caption, ...glowLook.plate },
  ease: {
    ...glowText.caption,
    ...glowText.capitals,
    color: FIX.accent,
    fontSize: 10,
    flexShrink: 1,
  },
});
