import { NativeEventEmitter, type NativeModule, NativeModules } from "react-native";
import { answerInTime } from "./native-answer";
import type { EmbeddedVoiceOptions, PersonaVoiceEvent } from "./persona-voice.types";
import { quietly } from "./quietly";

interface NativeInterviewer extends Partial<NativeModule> {
  startEmbeddedVoice?: (options: EmbeddedVoiceOptions) => Promise<unknown>;
  finishEmbeddedVoice?: () => Promise<string>;
  cancelEmbeddedVoice?: () => unknown;
}

const native = (): NativeInterviewer | undefined => NativeModules.AiPersonaManager;

/** Whether the host app brings an interviewer of its own; most don't. */
export const isNativePersonaIntakeAvailable = () => Boolean(native());

export async function startEmbeddedPersonaVoice(options: EmbeddedVoiceOptions): Promise<void> {
  const module = native();
  if (!module?.startEmbeddedVoice) throw new Error("native voice unavailable");
  await module.startEmbeddedVoice(options);
}

/** The words may still be worked out. */
const TRANSCRIPT_MS = 20_000;

/** Ends the interview; gives its transcript. */
export async function finishEmbeddedPersonaVoice(): Promise<string> {
  const module = native();
  if (!module?.finishEmbeddedVoice) throw new Error("native voice unavailable");
  return answerInTime(module.finishEmbeddedVoice(), TRANSCRIPT_MS);
}

/** Stops the interview, if one runs. */
export const cancelEmbeddedPersonaVoice = () => quietly(() => native()?.cancelEmbeddedVoice?.());

/** Listens to the interview; the answer ends it. */
export function subscribePersonaVoice(hear: (event: PersonaVoiceEvent) => void): () => void {
  const module = native();
  if (!module?.addListener) return () => {};
  const subscription = new NativeEventEmitter(module as NativeModule).addListener(
    "AiPersonaVoice",
    (event) => hear(event as PersonaVoiceEvent),
  );
  return () => subscription.remove();
}
