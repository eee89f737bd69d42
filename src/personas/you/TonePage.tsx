/*
 * Shows the user's answers about how they sound, and lets them change and save these. Answers,
 * open rows and the state of a save live in the tone object that the caller passes in; the page
 * itself keeps only a ref to its scroll. A press in a row goes through Questions to tone.answer or
 * tone.toggle and comes back as changed props. What the card shows hangs on tone.isKnown: the
 * questions if it is set, else a wheel or an error.
 */
import { useRef } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import type { PersonaQuestion } from "../../services/persona/persona-client";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { LampLine } from "../../ui/glow/LampLine";
import { signatureFace } from "../../ui/look/typefaces";
import { NewsText } from "../../ui/NewsText";
import { Text } from "../../ui/text";
import { sentence } from "../../words/sentence";
import { PERSONA_FAILED } from "./own-persona";
import { ToneRow } from "./ToneRow";
import type { useTone } from "./use-tone";

interface TonePageProps {
  questions: readonly PersonaQuestion[];
  /**
   * The hook is called by the caller, so unsaved answers can outlast this page.
   */
  tone: ReturnType<typeof useTone>;
  /**
   * Replaces the whole page by a wheel, while tone.isLoading fills only the card, and only as long
   * as nothing is known.
   */
  isLoading: boolean;
  onTalkAgain: () => void;
}

/** How the user sounds, to be changed answer by answer or by talking again. */
export function TonePage({ questions, tone, isLoading, onTalkAgain }: TonePageProps) {
  // Has to stand before the early return, since React wants the same hooks in each render.
  const page = useRef<ScrollView>(null);
  if (isLoading) return <DsLoadingWheel onGlow label="Loading persona" />;

  // The save isn't waited for. Its outcome comes back through tone.error and tone.isSaved, which
  // Message shows.
  function save() {
    tone.save();
    // What becomes of it will stand above the questions. Rows that open stop a slower way there.
    page.current?.scrollTo({ y: 0, animated: false });
  }

  // isKnown is asked before isLoading, so a reload doesn't take the questions away once they are
  // there. An empty error falls back on PERSONA_FAILED. Without known answers there is no save
  // button, and during a save it is disabled, so a second press does nothing.
  return (
    <DsRefreshableScroll ref={page} onRefresh={tone.reload} contentContainerStyle={glowLook.page}>
      <VoiceCard name={tone.answers.name} onTalkAgain={onTalkAgain} />
      <View style={glowLook.card}>
        <Text role="heading" style={glowText.title}>
          How you sound
        </Text>
        {tone.isKnown ? (
          <>
            <Message {...tone} />
            <Questions questions={questions} tone={tone} />
          </>
        ) : tone.isLoading ? (
          <DsLoadingWheel label="Loading persona" />
        ) : (
          <ErrorNote error={tone.error || PERSONA_FAILED} onTryAgain={tone.reload} />
        )}
      </View>
      {tone.isKnown && (
        <GlowButton
          large
          tone="bright"
          label={tone.isSaving ? "Saving" : "Save"}
          aria-label="Save how you sound"
          aria-busy={tone.isSaving}
          disabled={tone.isSaving}
          onPress={save}
          style={tone.isSaving && styles.saving}
        />
      )}
    </DsRefreshableScroll>
  );
}

/**
 * A question without an answer passes undefined, which ToneRow turns into an empty text. The
 * divider is left out above the first row.
 */
const Questions = ({ questions, tone }: Pick<TonePageProps, "questions" | "tone">) => (
  <View>
    {questions.map((question, place) => (
      <ToneRow
        key={question.id}
        question={question}
        answer={tone.answers[question.id]}
        onAnswer={(answer) => tone.answer(question.id, answer)}
        isOpen={tone.openIds.includes(question.id)}
        onToggle={() => tone.toggle(question.id)}
        isDivided={place > 0}
      />
    ))}
  </View>
);

function VoiceCard({ name = "", onTalkAgain }: { name?: string; onTalkAgain: () => void }) {
  // " asha menon " is trimmed and split into "asha" and "menon", and the first is kept. An empty
  // name splits into one empty text, so the signature and its rule are left out.
  const [firstName] = name.trim().split(/\s+/);
  return (
    <View style={glowLook.card}>
      <Text role="heading" style={glowText.title}>
        Voice
      </Text>
      <Text style={glowText.lede}>Redo voice so suggestions match how you sound now.</Text>
      <GlowButton label="Talk again" onPress={onTalkAgain} />
      {firstName !== "" && (
        <>
          <View style={styles.rule} />
          <Text style={styles.signature}>{sentence(firstName)}</Text>
        </>
      )}
    </View>
  );
}

/**
 * An error wins over isSaved, so a failure is never shown as a success.
 */
function Message({ error, isSaved }: { error: string; isSaved: boolean }) {
  if (error) return <LampLine role="alert" text={error} />;
  if (!isSaved) return null;
  return (
    <NewsText role="status" style={styles.saved}>
      Saved. Suggest will sound like this.
    </NewsText>
  );
}

const styles = StyleSheet.create({
  saving: { opacity: 0.7 },
  rule: { width: 32, height: 1, backgroundColor: homeOnGlow.muted },
  signature: { ...signatureFace(), fontSize: 28, lineHeight: 34, color: homeOnGlow.muted },
  saved: { ...glowText.line, ...glowLook.plate },
});
