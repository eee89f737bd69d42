/*
 * Builds the humanizing page from ToolFrame, with the intentions as titled chips and HumanCard for
 * the outcome. The chosen intention and the exchange come from a single useTonedExchange call, and
 * the exchange is handed to both the frame and the card, so that the text sent from the dock and
 * the text shown belong together.
 */
import { StyleSheet } from "react-native";
import { glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { HumanCard } from "./HumanCard";
import { TitledChips } from "./TitledChips";
import { ToolFrame } from "./ToolFrame";
import { HUMAN_INTENTIONS } from "./tone-choices";
import { useTonedExchange } from "./use-exchange";
import { HUMANIZE } from "./writer-tools";
import type { WriterViewProps } from "./writer-view";

export function HumanizeView(props: WriterViewProps) {
  // The chips below must offer the same HUMAN_INTENTIONS that the hook is given, or the chosen one
  // could have no chip to mark it.
  const { tone, pickTone, exchange } = useTonedExchange(HUMANIZE, HUMAN_INTENTIONS, props);
  return (
    <ToolFrame
      tool={HUMANIZE}
      exchange={exchange}
      onOpenStore={props.onOpenStore}
      signature={<Text style={styles.signature}>• less AI</Text>}
      mark={<IconButton label="Tune controls" icon={icons.sliders} />}
      afterField={<IconButton label="Dictate" icon={icons.microphone} />}
      choices={
        <TitledChips
          title="Quick Intentions"
          choices={HUMAN_INTENTIONS}
          chosen={tone}
          onChoose={pickTone}
        />
      }
    >
      <HumanCard exchange={exchange} />
    </ToolFrame>
  );
}

const styles = StyleSheet.create({ signature: { ...glowText.lede, ...italicFace() } });
