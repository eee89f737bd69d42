import { ASHA, ZOYA } from "./accounts.seeds";

/** How the seeded accounts have answered the persona questions, and their picks on the keyboard. */
export const PERSONAS = {
  [ASHA]: {
    source: "onboarding",
    answers: {
      name: "Asha",
      gender: "woman",
      language: "hinglish",
      length: "short",
      warmth: "warm",
      slang: "some",
      goal: "plans",
      register: "softer_close",
      additional: "Mornings are for drawing. Never promise anyone a call before eleven.",
    },
    lists: {
      translate_languages: ["english", "hindi", "portuguese", "tamil"],
      rewrite_styles: ["warm", "humor", "tighter"],
      humanize_styles: ["natural", "shorter", "warmer"],
    },
  },
  [ZOYA]: {
    source: "onboarding",
    answers: {
      name: "Zoya",
      gender: "woman",
      language: "english",
      length: "one_liners",
      warmth: "dry",
      slang: "none",
      goal: "brief",
      register: "same",
    },
    lists: { translate_languages: ["french", "spanish", "hindi"] },
  },
};
