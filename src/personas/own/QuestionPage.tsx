import { StyleSheet, View } from "react-native";
import type { PersonaQuestion } from "../../services/persona/persona-client";
import { glowHalo } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Lede } from "../../ui/glow/Lede";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { geometry } from "../../ui/look/metrics";
import { PageTitle } from "../../ui/PageTitle";
import { Text } from "../../ui/text";
import { AnswerField } from "./AnswerField";
import { OptionRows } from "./OptionRows";

interface QuestionPageProps {
  question: PersonaQuestion;
  /** How far the user has come, such as "3 of 9". */
  position: string;
  answer: string;
  onAnswer: (answer: string) => void;
}

export function QuestionPage({ question, position, answer, onAnswer }: QuestionPageProps) {
  const { kind, prompt, hint, label, placeholder, options = [] } = question;
  return (
    <KeyboardScrollView contentContainerStyle={styles.page}>
      <View style={styles.heading}>
        <Text style={styles.position}>{position}</Text>
        <PageTitle style={styles.prompt}>{prompt}</PageTitle>
        {hint && <Lede text={hint} />}
      </View>
      {kind === "mcq" ? (
        <OptionRows options={options} chosen={answer} onChoose={onAnswer} />
      ) : (
        <AnswerField
          question={question}
          label={label || prompt}
          placeholder={placeholder || label}
          answer={answer}
          onChange={onAnswer}
        />
      )}
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, paddingHorizontal: geometry.screenPadding, paddingTop: 16, paddingBottom: 24 },
  heading: { gap: 8 },
  position: { ...glowText.label, ...glowLook.tag },
  prompt: { ...glowText.headline, ...glowHalo },
});
