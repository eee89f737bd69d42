import { translate } from "./phrasebook";
import { inTone } from "./tones";

/** What the answers about warmth make of a reply. Whoever is warm gets it as it stands. */
const TONES: Record<string, string> = { dry: "dry", casual: "casual", very_warm: "warm" };

/** A reply as the user would write it, by their answers to the persona questions. */
export function inOwnVoice(reply: string, { warmth = "", language = "" }: Record<string, string>) {
  const toned = Object.hasOwn(TONES, warmth) ? inTone(reply, TONES[warmth], 0) : reply;
  return translate(toned, language) ?? toned;
}
