import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { PersonaAnswersForm } from "../../personas/own/PersonaAnswersForm";
import { changeOwnPersona } from "../../personas/you/own-persona";
import { answerOrAgain } from "../../services/answer-or-look";
import type { Session } from "../../services/http/session";
import { type PersonaAnswers, patchSelfPersona } from "../../services/persona/persona-client";
import { selfPersonaGender } from "../../services/persona/persona-rules";
import { useHardwareBack } from "../../ui/hardware-back";
import { PLACE_BAR_ROOM } from "../../ui/look/metrics";

interface GenderSheetProps extends Session {
  /** It can't be asked now. */
  onClose: () => void;
  /** It has been answered, or the phone's back button leads away from an answer that couldn't be saved. */
  onSettled: () => void;
}

/** Asks the user for their gender, in place of home. */
export function GenderSheet({ onClose, onSettled, ...session }: GenderSheetProps) {
  const [hasFailed, setFailed] = useState(false);
  useHardwareBack(onSettled, hasFailed);

  return (
    <View style={styles.sheet}>
      <PersonaAnswersForm
        {...session}
        variant="screen"
        onlyIds={["gender"]}
        onSubmit={async (answers) => {
          try {
            await saveGender(session, answers);
          } catch (failure) {
            setFailed(true);
            throw failure;
          }
        }}
        onFinished={onSettled}
        onLoadFailed={onClose}
      />
    </View>
  );
}

async function saveGender(session: Session, { gender = "" }: PersonaAnswers): Promise<void> {
  const answer = gender.trim();
  if (!answer) throw new Error("Pick one to keep going.");
  await changeOwnPersona(session, async () => {
    const persona = await answerOrAgain(() => patchSelfPersona(session, { gender: answer }));
    if (!selfPersonaGender(persona)) throw new Error("Could not save. Try again.");
    return persona;
  });
}

const styles = StyleSheet.create({
  // The place bar lies over the foot of the page, where the form has its button.
  sheet: { flex: 1, paddingBottom: PLACE_BAR_ROOM },
});
