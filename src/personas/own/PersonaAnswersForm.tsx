/*
 * Lays out the form that useAnswersForm runs: the hook decides which question is shown, what is
 * wrong and when it is saved, and this code draws that. While there is a question, its page and a
 * footer with the buttons are shown. Without one there is a loading line or a load error that can
 * be tried again. The interview is offered in both the footer and the load error, if the caller
 * passes onTalk.
 */
import { StyleSheet, View } from "react-native";
import { DsBackground } from "../../ui/ds/DsBackground";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { LampLine } from "../../ui/glow/LampLine";
import { AboveKeyboard } from "../../ui/keyboard/AboveKeyboard";
import { geometry } from "../../ui/look/metrics";
import { OnePage } from "../../ui/OnePage";
import { ScreenTransition } from "../../ui/ScreenTransition";
import { FormHeader } from "./FormHeader";
import { QuestionPage } from "./QuestionPage";
import { type AnswersFormOptions, useAnswersForm } from "./use-answers-form";

interface PersonaAnswersFormProps extends AnswersFormOptions {
  /** "screen" has a header, with the way back to earlier questions. */
  variant?: "embedded" | "screen";
  /** Offers the interview in place of the form. */
  onTalk?: () => void;
}

/** Asks the user how they write, one question to a page. */
export function PersonaAnswersForm({
  variant = "embedded",
  onTalk,
  ...options
}: PersonaAnswersFormProps) {
  // The only source of state here; the page and the footer get theirs from this one object.
  const form = useAnswersForm(options);
  const { question } = form;
  // Keying the page by question id builds it anew for each question, so nothing held inside it
  // carries over. The transition plays only once form.came has a direction.
  return (
    <DsBackground>
      <HomeGlowFill />
      <AboveKeyboard>
        {variant === "screen" && <FormHeader onBack={form.back} />}
        {form.isLoading && (
          <View style={styles.alone}>
            <LampLine text="Loading setup" role="status" />
          </View>
        )}
        {question ? (
          <OnePage key={question.id}>
            <ScreenTransition
              routeKey={question.id}
              direction={form.came}
              enter={form.came !== undefined}
            >
              <QuestionPage
                question={question}
                position={form.position}
                answer={form.answer}
                onAnswer={form.setAnswer}
              />
            </ScreenTransition>
            <FormFooter form={form} onTalk={onTalk} />
          </OnePage>
        ) : (
          form.loadError !== "" && (
            <View style={styles.alone}>
              <ErrorNote error={form.loadError} onTryAgain={form.reload} />
              {onTalk && <GlowButton large label="Talk instead" onPress={onTalk} />}
            </View>
          )
        )}
      </AboveKeyboard>
    </DsBackground>
  );
}

/**
 * Taken from the hook's return type, so the footer follows any change there.
 */
interface FormFooterProps {
  form: ReturnType<typeof useAnswersForm>;
  onTalk?: () => void;
}

function FormFooter({ form: { error, isLast, isSaving, next }, onTalk }: FormFooterProps) {
  // While saving, the button shows "Saving" but keeps this label for assistive technology. It is
  // also disabled then, so the same answers can't be sent twice by pressing again.
  const label = isLast ? "Confirm" : "Continue";
  return (
    <View style={styles.footer}>
      <ErrorNote error={error} />
      <View style={styles.buttons}>
        {onTalk && (
          <GlowButton
            large
            label="Talk"
            aria-label="Talk instead"
            // A save that ends after the form has gone would end the interview too.
            disabled={isSaving}
            onPress={onTalk}
          />
        )}
        <GlowButton
          large
          tone="bright"
          label={isSaving ? "Saving" : label}
          aria-label={label}
          disabled={isSaving}
          onPress={next}
          style={[styles.main, isSaving && styles.saving]}
        />
      </View>
    </View>
  );
}

/**
 * flex gives the main button the width that Talk leaves, or the whole row when there is no Talk.
 */
const styles = StyleSheet.create({
  alone: { gap: 12, margin: geometry.screenPadding },
  footer: { gap: 12, paddingHorizontal: geometry.screenPadding, paddingTop: 12, paddingBottom: 16 },
  buttons: { flexDirection: "row", gap: 12 },
  main: { flex: 1 },
  saving: { opacity: 0.7 },
});
