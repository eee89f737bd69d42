import type { EmbeddedVoiceOptions, PersonaVoiceEvent } from "./persona-voice.types";
import { createRemembered } from "./remembered";
import { createListeners } from "./store";

/** The host app's own interviewer: whether there is one, and which voices it can't get. */
export const embeddedInterviewer = createRemembered("embedded interviewer", {
  present: false,
  refuses: [] as string[],
});

const WORDS = [
  "Hi, people call me Sam.",
  "I keep my texts short, haha, and I never use full stops.",
  "Most of them are plans for the weekend.",
];
const SECONDS_APART = 2;

const events = createListeners<PersonaVoiceEvent>();
let said: string[] = [];
let talk: ReturnType<typeof setInterval> | undefined;

export const isNativePersonaIntakeAvailable = () => embeddedInterviewer.get().present;

export async function startEmbeddedPersonaVoice({
  voiceEngine,
}: EmbeddedVoiceOptions): Promise<void> {
  const { present, refuses } = embeddedInterviewer.get();
  if (!present) throw new Error("native voice unavailable");
  if (refuses.includes(voiceEngine)) throw new Error(`No voice from ${voiceEngine}.`);
  cancelEmbeddedPersonaVoice();
  said = [];
  talk = setInterval(() => {
    const words = WORDS[said.length];
    if (!words) return;
    said = [...said, words];
    raisePersonaVoice({ type: "user_said", text: words });
  }, SECONDS_APART * 1000);
  setTimeout(() => raisePersonaVoice({ type: "ready" }));
}

export async function finishEmbeddedPersonaVoice(): Promise<string> {
  if (said.length === 0) throw new Error("");
  cancelEmbeddedPersonaVoice();
  return said.map((words) => `[You] ${words}`).join("\n");
}

export function cancelEmbeddedPersonaVoice(): void {
  clearInterval(talk);
}

export function subscribePersonaVoice(hear: (event: PersonaVoiceEvent) => void): () => void {
  return events.subscribe(hear);
}

/** Says something as the host app's interviewer does. */
export function raisePersonaVoice(event: PersonaVoiceEvent): void {
  events.tell(event);
}
