/**
 * The language of a draft that the user had translated. It goes out with what is done to the draft
 * next, so that a fix of a Hindi line stays Hindi.
 */

const plain = (text: string) => text.trim().toLowerCase();

/** The language to send with a writer call; a translation names its own target. */
export const draftLanguageFor = (mode: string, language: string): string =>
  ["", "translate", "suggest"].includes(mode.trim()) ? "" : plain(language);

/** Forgets the language together with the draft. */
export const afterEmptyDraft = (remembered: string, draft: string): string =>
  draft.trim() ? remembered : "";

export const afterSuccessfulTranslate = (remembered: string, mode: string, tone: string): string =>
  (mode === "translate" && plain(tone)) || remembered;
