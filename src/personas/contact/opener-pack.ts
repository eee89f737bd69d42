import type { ContactThread } from "../../services/writing/threads-client";
import { QUIET_LINE, suggestionLine } from "./suggestion-line";

/** What to write to somebody, and how. */
export interface OpenerPack {
  primary: string;
  /** A sentence on the style of the opener. */
  helper: string;
  tag: string;
  alternates: string[];
  /** When to write. */
  windowHint: string;
  feelLabel: string;
  feelBody: string;
}

const ALTERNATES = [
  "okay but that pasta place is still undefeated",
  "you pick the spot",
  "still up?",
];

/** By a word in the tone; the first that is found counts. */
const STYLES = [
  {
    word: "playful",
    line: "still thinking about that",
    helper: "Playful and unhurried — keeps the thread moving.",
    feelLabel: "nostalgic & warm",
  },
  {
    word: "sincere",
    line: "i've been thinking about this",
    helper: "Warm and direct — leaves space without going soft.",
    feelLabel: "open & steady",
  },
  { word: "casual", line: "wait what happened after that" },
];

interface OpenerSources {
  /** The last captured chat, whoever it was with. */
  snapshotJson?: string;
  /** The user's notes about the contact. */
  instructions?: string;
}

export function contactOpenerPack(
  thread: ContactThread,
  { snapshotJson = "", instructions = "" }: OpenerSources = {},
): OpenerPack {
  const tone = thread.tone.toLowerCase();
  const voice = thread.voice.toLowerCase();
  const style = STYLES.find(({ word }) => tone.includes(word));

  const fromChat = snapshotJson && suggestionLine(snapshotJson, thread).trim();
  const primary = fromChat || style?.line || QUIET_LINE;
  const isEasy =
    tone.includes("playful") ||
    /unhurried|warm|low.?pressure/s.test([tone, voice, instructions.trim()].join(" "));

  return {
    primary,
    helper: style?.helper ?? "Quiet opener. Specific enough to feel real.",
    tag: isEasy ? "low pressure" : "your cadence",
    alternates: ALTERNATES.filter((line) => line !== primary.toLowerCase()),
    windowHint: "Best window: Weeknights after 8pm. She hates being left on read.",
    feelLabel: style?.feelLabel ?? "curious",
    feelBody: voice
      ? `Responds best when you match this cadence: ${voice}.`
      : "Uses this phrasing when winding down. Keep it unhurried and specific.",
  };
}
