import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { draftAt } from "../../services/drafts";
import type { Session } from "../../services/http/session";
import type { PersonaAnswers } from "../../services/persona/persona-client";
import { boardOff, useBoard } from "../../ui/board/board-theme";
import { CalmButton } from "../../ui/CalmButton";
import { glowHalo } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { geometry } from "../../ui/look/metrics";
import { typography } from "../../ui/look/typography";
import { PageTitle } from "../../ui/PageTitle";
import { ScreenTransition } from "../../ui/ScreenTransition";
import { Text } from "../../ui/text";
import { VoiceIntake } from "../voice/VoiceIntake";
import { PersonaAnswersForm } from "./PersonaAnswersForm";
import { answersDraft } from "./use-answers-form";

interface PersonaStepProps {
  /** Whose persona is made, and whether that begins by talking or by typing. */
  persona: Session & { mode: "voice" | "text" };
  skippable?: boolean;
  onFinished: (result: typeof SAVED) => void;
  onSkip?: () => void;
}

/** The persona is on the server by then, so that the step has nothing to hand on. */
const SAVED: { personaJson: null; answers: PersonaAnswers; transcript: null } = {
  personaJson: null,
  answers: {},
  transcript: null,
};

/** Has a new user teach the app how they sound, by talking or by typing. */
export function PersonaStep({ persona, skippable = true, onFinished, onSkip }: PersonaStepProps) {
  const { mode, ...session } = persona;
  const [isTyping, setTyping] = useState(mode === "text");
  const finish = () => onFinished(SAVED);
  const finishTalk = () => {
    draftAt(...answersDraft(session)).forget();
    finish();
  };

  return (
    <ScreenTransition
      routeKey={isTyping ? "type" : "voice"}
      direction={isTyping ? "forward" : "back"}
      enter={false}
    >
      {isTyping ? (
        <PersonaAnswersForm {...session} onTalk={() => setTyping(false)} onFinished={finish} />
      ) : (
        <>
          <View style={styles.head}>
            <View style={styles.names}>
              <PageTitle style={styles.place}>voice</PageTitle>
              <Text style={styles.topic}>how you sound</Text>
            </View>
            {skippable && onSkip && <SkipButton onPress={onSkip} />}
          </View>
          <View style={styles.stage}>
            <VoiceIntake
              {...session}
              onFinished={finishTalk}
              onTypeInstead={() => setTyping(true)}
            />
          </View>
        </>
      )}
    </ScreenTransition>
  );
}

function SkipButton({ onPress }: { onPress: () => void }) {
  const board = useBoard();
  return (
    <CalmButton
      aria-label="Skip"
      hitSlop={8}
      onPress={onPress}
      style={[styles.skip, boardOff(board)]}
    >
      <Text style={[typography.labelMedium, { color: board.ink }]}>Skip</Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  // As the questions begin.
  head: {
    flexDirection: "row",
    alignItems: "flex-start",
    paddingHorizontal: geometry.screenPadding,
    paddingTop: 16,
  },
  names: { flex: 1, gap: 8 },
  place: { ...glowText.label, ...glowLook.tag },
  topic: { ...glowText.headline, ...glowHalo },
  stage: { flex: 1 },
  skip: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 999,
  },
});
