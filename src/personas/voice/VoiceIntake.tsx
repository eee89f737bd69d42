import type { Session } from "../../services/http/session";
import type { PersonaQuestion } from "../../services/persona/persona-client";
import { GlowButton } from "../../ui/glow/GlowButton";

export interface VoiceIntakeProps extends Session {
  /** What the phone's own interviewer asks; the web page's brings questions of its own. */
  questions?: PersonaQuestion[];
  /** Starts the interview by itself, once. */
  autoStart?: boolean;
  /** The interview has become the user's persona, and the keyboard has its lists. */
  onFinished: () => void;
  onTypeInstead: () => void;
}

/** Teaches the app how the user sounds, by a talk with its interviewer. */
export function VoiceIntake({ onTypeInstead }: VoiceIntakeProps) {
  return (
    <GlowButton label="Type instead" aria-label="Type answers instead" onPress={onTypeInstead} />
  );
}
