/** How each answer sounds when the persona is summed up in a line. */
const TRAITS: Record<string, Record<string, string>> = {
  warmth: { dry: "dry", casual: "easygoing", warm: "warm", very_warm: "very warm" },
  length: { one_liners: "one line at a time", short: "short", longer: "in full thoughts" },
  language: { english: "in plain English", hinglish: "in Hinglish", hindi: "Hindi first" },
  slang: { none: "no emoji", some: "a little slang", lots: "lots of slang" },
  goal: {
    moving: "keeps it moving",
    plans: "makes plans",
    brief: "never a word too many",
    helpful: "solves what they asked",
    professional: "safe for work",
  },
};

/** The persona's voice line, such as "warm, short, in Hinglish, a little slang, makes plans". */
export function composeVoice(answers: Record<string, string>): string {
  return Object.entries(TRAITS)
    .flatMap(([question, words]) => {
      const answer = answers[question]?.trim() ?? "";
      return Object.hasOwn(words, answer) ? [words[answer]] : [];
    })
    .join(", ");
}
