import { fillIn } from "./polish";

/** What each tone makes of a draft: three versions around a form of it. */
const TONES: Record<string, [string, string, string]> = {
  faithful: ["{clean}", "{plain}", "{lean}"],
  tighter: ["{lean}", "Short version: {lean}", "{core} That's all."],
  shortest: ["{core}", "{core} Go.", "{core} Yes?"],
  concise: ["{lean}", "{core}", "Quick one. {core}"],
  shorter: ["{lean}", "{core}", "In short: {lean}"],
  clearer: ["{plain}", "To be clear: {plain}", "What I mean is this. {lean}"],
  simpler: ["{lean}", "Simply put: {lean}", "{core} Simple as that."],
  direct: ["{core}", "Straight up: {lean}", "{core} Let me know."],
  sharper: ["{core}", "Here's the thing. {lean}", "{core} Your call."],
  punchier: ["{core} Done.", "{core} No fluff.", "Two seconds: {core}"],
  warm: ["{plain} Thinking of you 🧡", "Hey you! {lean}", "{plain} Hope today is kind to you."],
  warmer: ["Hey you! {lean} 🧡", "{plain} So good to talk to you.", "{plain} Big hug."],
  softer: [
    "No rush at all. {plain}",
    "{plain} Only if that works for you.",
    "If it's easy: {lean}",
  ],
  polite: ["{plain} Thank you!", "Would you mind? {plain}", "When you have a moment: {plain}"],
  professional: [
    "Hi. {lean} Thank you.",
    "A short note: {clean}",
    "{clean} Happy to talk it over.",
  ],
  "de-escalate": [
    "I hear you. {plain}",
    "Let's take this slowly. {plain}",
    "{plain} I'm on your side here.",
  ],
  humor: [
    "{plain} No pressure. (Some pressure.)",
    "Breaking news: {plain}",
    "{plain} I accept payment in samosas.",
  ],
  flirty: ["{plain} Asking for me 😏", "{plain} You had me at hello.", "Hey trouble. {lean}"],
  dry: ["{lean} No confetti needed.", "{core} Thrilling, I know.", "So. {lean}"],
  nonchalant: [
    "{loose}, or not, whatever works",
    "no stress, but {loose}",
    "{loose}. all good either way",
  ],
  casual: ["{loose}", "yo, {loose}", "{loose} haha"],
  natural: ["{plain}", "So, {loose}", "{plain} Anyway, tell me."],
  spoken: ["Okay so, {loose}", "You know what? {plain}", "I mean, {loose}, right?"],
  looser: ["{loose} lol", "ok but {loose}", "{loose}, just saying"],
  messy: ["{loose}...", "wait ok so {loose}", "{loose} idk haha"],
  angry: ["{core} I'm serious.", "Enough. {core}", "{core} And I won't ask twice."],
};

/** A version of the draft in a tone. A tone that nobody knows leaves it clean. */
export function inTone(draft: string, tone: string, version: number): string {
  const versions = Object.hasOwn(TONES, tone) ? TONES[tone] : TONES.faithful;
  return fillIn(versions[version], draft);
}
