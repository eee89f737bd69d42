import { useState } from "react";
import { StyleSheet, View } from "react-native";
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
  const [hasNoQuestions, setNoQuestions] = useState(false);
  const finish = () => onFinished(SAVED);
  const talk = () => {
    setNoQuestions(false);
    setTyping(false);
  };

  return (
    <ScreenTransition
      routeKey={isTyping ? "type" : "voice"}
      direction={isTyping ? "forward" : "back"}
      enter={false}
    >
      {isTyping ? (
        <>
          {hasNoQuestions && (
            <View style={styles.corner}>
              <SmallButton label="Talk instead" onPress={talk} />
            </View>
          )}
          <PersonaAnswersForm
            {...session}
            onTalk={talk}
            onFinished={finish}
            onLoadFailed={() => setNoQuestions(true)}
          />
        </>
      ) : (
        <>
          <View style={styles.head}>
            <View style={styles.names}>
              <PageTitle style={styles.place}>voice</PageTitle>
              <Text style={styles.topic}>how you sound</Text>
            </View>
            {skippable && onSkip && <SmallButton label="Skip" onPress={onSkip} />}
          </View>
          <View style={styles.stage}>
            <VoiceIntake {...session} onFinished={finish} onTypeInstead={() => setTyping(true)} />
          </View>
        </>
      )}
    </ScreenTransition>
  );
}

/** A way out of the page, in the corner at its top. */
function SmallButton({ label, onPress }: { label: string; onPress: () => void }) {
  const board = useBoard();
  return (
    <CalmButton
      aria-label={label}
      hitSlop={8}
      onPress={onPress}
      style={[styles.button, boardOff(board)]}
    >
      <Text style={[typography.labelMedium, { color: board.ink }]}>{label}</Text>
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
  corner: { alignItems: "flex-end", paddingHorizontal: 20, paddingTop: 12 },
  button: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 999,
  },
});
