import { homeOnGlow } from "../../ui/glow/glow";
import { Text } from "../../ui/text";
import { typography } from "../../ui/typography";
import { ContinueButton } from "../ContinueButton";
import { SetupPage } from "../SetupPage";
import type { PersonaStepResult } from "../wizard-sequencer";
import type { PersonaSettings } from "../wizard-step";

interface PersonaStepProps {
  persona: PersonaSettings;
  skippable?: boolean;
  onFinished: (result: PersonaStepResult) => void;
  onSkip?: () => void;
}

/** Leaving this step settles nothing, so it must not be remembered as done. */
export const SAVES_PERSONA: boolean = false;

/**
 * NOT BUILT YET. It stands where the interview and the form of the user's persona will be, and only
 * leads on: nothing is asked and nothing is saved, so the server still knows no persona afterwards.
 */
export function PersonaStep({ onFinished }: PersonaStepProps) {
  return (
    <SetupPage
      skipLabel="Skip"
      action={<ContinueButton disabled={false} onPress={() => onFinished({})} />}
    >
      <Text role="heading" style={[typography.headlineMedium, { color: homeOnGlow.ink }]}>
        Your persona
      </Text>
      <Text style={[typography.bodyLarge, { color: homeOnGlow.ink }]}>
        This part of the app isn't built yet.
      </Text>
    </SetupPage>
  );
}
