import { fillIn } from "./polish";

/**
 * What each tone makes of a draft: three versions around a form of it. What stands around it suits a
 * question, a favour and sad news alike.
 */
const TONES: Record<string, [string, string, string]> = {
  faithful: ["{clean}", "{plain}", "{lean}"],
  tighter: ["{lean}", "{curt}", "In short: {core}"],
  shortest: ["{core}", "{curt}", "In short: {core}"],
  concise: ["{core}", "{curt}", "In short: {core}"],
  shorter: ["{core}", "{curt}", "In short: {core}"],
  clearer: ["{plain}", "To be clear: {plain}", "What I mean: {lean}"],
  simpler: ["{lean}", "Put simply: {lean}", "{curt}"],
  direct: ["{core}", "Straight up: {core}", "To the point: {core}"],
  sharper: ["{core}", "Here's the thing. {core}", "Plainly: {core}"],
  punchier: ["{core}", "{curt}", "Bottom line: {core}"],
  warm: ["{plain} 🧡", "Thinking of you. {plain}", "{plain} Big hug."],
  warmer: ["{plain} 🤗", "Always good to write to you. {plain}", "{plain} Hugs."],
  softer: ["{plain} 🤍", "When you have a moment: {lean}", "No hurry: {lean}"],
  polite: ["{plain} Kind regards.", "If I may: {lean}", "When you have a moment: {lean}"],
  professional: ["{plain} Best regards.", "A short note: {lean}", "{plain} Happy to talk it over."],
  "de-escalate": [
    "I hear you. {plain}",
    "Let's take this slowly. {plain}",
    "{plain} I'm on your side.",
  ],
  humor: [
    "{plain} (I rehearsed this.)",
    "Breaking news: {plain}",
    "{plain} Typed without adult supervision.",
  ],
  flirty: ["{plain} 😏", "Hey trouble. {lean}", "{plain} You had me at hello."],
  dry: ["{flat}", "So. {flat}", "Anyway. {flat}"],
  nonchalant: ["{loose} ✌️", "anyway, {loose}", "so yeah, {loose}"],
  casual: ["{loose}", "so, {loose}", "{loose} 🙂"],
  natural: ["{natural}", "so, {loose}", "anyway, {loose}"],
  spoken: ["okay so, {loose}", "well, {loose}", "i mean, {loose}"],
  looser: ["ok so {loose}", "{loose}", "right, {loose}"],
  messy: ["wait so {loose}", "umm {loose}", "ok wait, {loose}"],
  angry: ["{core} I mean it.", "Enough. {core}", "Seriously: {core}"],
};

/** A version of the draft in a tone. A tone that nobody knows leaves it clean. */
export function inTone(draft: string, tone: string, version: number): string {
  const versions = Object.hasOwn(TONES, tone) ? TONES[tone] : TONES.faithful;
  const line = versions[version];
  // A letter has a beginning and an end of its own.
  const isLetter = draft.trim().includes("\n");
  return fillIn(isLetter ? line.replace(/^.*(\{\w+\}).*$/, "$1") : line, draft);
}
