/*
 * Builds the translating page, where the target language plays the part that a tone has for other
 * tools. The state is put together in steps: the picked tone feeds the target language, and the
 * chosen target becomes the tone of the exchange. That order of hooks matters, since each needs
 * the result of the one before.
 */
import { StyleSheet } from "react-native";
import { glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { TitledChips } from "./TitledChips";
import { ToolFrame } from "./ToolFrame";
import { TranslationCard } from "./TranslationCard";
import { languageChip } from "./translate-language";
import { useExchange, usePickedTone } from "./use-exchange";
import { useTargetLanguage } from "./use-target-language";
import { TRANSLATE } from "./writer-tools";
import type { WriterViewProps } from "./writer-view";

interface TranslateViewProps extends WriterViewProps {
  /** The user's translate list as it is stored. */
  languages?: string;
}

/**
 * Here tone is the language asked for from outside. It is taken out of props and only goes to
 * useTargetLanguage.
 */
export function TranslateView({ languages = "", tone = "", ...props }: TranslateViewProps) {
  const [picked, pickTone] = usePickedTone(TRANSLATE, props);
  const target = useTargetLanguage(languages, tone, picked);
  // The tone stands after the spread so that the chosen language is the one sent.
  const exchange = useExchange(TRANSLATE, { ...props, tone: target.chosen });
  return (
    <ToolFrame
      tool={TRANSLATE}
      exchange={exchange}
      onOpenStore={props.onOpenStore}
      signature={<Text style={styles.signature}>• language</Text>}
      headerEnd={<IconButton label="Translation settings" icon={icons.sliders} />}
      afterField={<IconButton label="Dictate message" icon={icons.microphone} />}
      choices={
        <TitledChips
          title="TARGET LANGUAGE"
          choices={target.languages.map(languageChip)}
          chosen={target.chosen}
          onChoose={(id) => {
            // A choice has to reach all three holders of state: the target language, the picked
            // tone and the exchange.
            target.choose(id);
            pickTone(id);
            exchange.forgetCopy();
          }}
          wraps
          pressScale={TRANSLATE.pressScale}
        />
      }
    >
      <TranslationCard exchange={exchange} />
    </ToolFrame>
  );
}

const styles = StyleSheet.create({ signature: glowText.lede });
