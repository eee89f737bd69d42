/*
 * Draws one question as a folding row that sums up its answer and holds either option buttons or a
 * text field, depending on the question's kind. It keeps no state: each change goes up through
 * onAnswer and returns as the answer prop.
 */
import { StyleSheet, View } from "react-native";
import type { PersonaQuestion } from "../../services/persona/persona-client";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { sentence } from "../../words/sentence";
import { AnswerField } from "../own/AnswerField";
import { FoldingRow } from "./FoldingRow";
import { answerSummary } from "./tone-answers";

interface ToneRowProps {
  question: PersonaQuestion;
  answer?: string;
  /**
   * Gets the id of the option for a question of kind "mcq", and otherwise what the field reports.
   */
  onAnswer: (answer: string) => void;
  isOpen: boolean;
  onToggle: () => void;
  isDivided: boolean;
}

/** One question about how the user sounds, with its answer. */
export function ToneRow({ question, answer = "", onAnswer, ...row }: ToneRowProps) {
  const { kind, placeholder } = question;
  const prompt = sentence(question.prompt);
  const summary = answerSummary(question, answer);
  // A question without a hint shows its summary instead. Only the comparison with option ids uses
  // the trimmed answer; the field gets it untrimmed, so spaces stay while typing.
  return (
    <FoldingRow title={prompt} summary={summary} hint={sentence(question.hint || summary)} {...row}>
      {kind === "mcq" ? (
        <Options question={question} chosen={answer.trim()} onChoose={onAnswer} />
      ) : (
        <AnswerField
          question={question}
          label={prompt}
          placeholder={placeholder}
          answer={answer}
          onChange={onAnswer}
        />
      )}
    </FoldingRow>
  );
}

interface OptionsProps {
  question: PersonaQuestion;
  chosen: string;
  onChoose: (id: string) => void;
}

function Options({ question: { options = [] }, chosen, onChoose }: OptionsProps) {
  // Undefined while nothing is chosen or the id is not among the options, and then no line is
  // drawn below the buttons. The lede inside the map is that of each option: "Dry" is read out as
  // "Dry. Flat, few extra words."
  const lede = options.find(({ id }) => id === chosen)?.lede;
  return (
    <View style={styles.options}>
      <View style={glowLook.wrap}>
        {options.map(({ id, label, lede }) => (
          <GlowButton
            key={id}
            label={sentence(label)}
            aria-label={lede ? `${sentence(label)}. ${lede}` : sentence(label)}
            aria-selected={id === chosen}
            tone={id === chosen ? "bright" : "quiet"}
            onPress={() => onChoose(id)}
          />
        ))}
      </View>
      {lede && <Text style={glowText.lede}>{sentence(lede)}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { gap: 10 },
});
