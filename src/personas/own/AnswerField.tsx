/*
 * Shows a text field that takes its behaviour from the question: the id "name" capitalizes words
 * and others sentences, and the kind "textarea" allows several lines. The caller holds the answer
 * and gets every change.
 */
import type { PersonaQuestion } from "../../services/persona/persona-client";
import { GlowField } from "../../ui/glow/GlowField";

interface AnswerFieldProps {
  question: PersonaQuestion;
  label: string;
  placeholder?: string;
  answer: string;
  onChange: (answer: string) => void;
}

/** Where a question without options is answered. */
export function AnswerField({ question, label, placeholder, answer, onChange }: AnswerFieldProps) {
  return (
    <GlowField
      aria-label={label}
      placeholder={placeholder}
      value={answer}
      onChangeText={onChange}
      autoCapitalize={question.id === "name" ? "words" : "sentences"}
      multiline={question.kind === "textarea"}
    />
  );
}
