import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";

/** The keyboard's writer keys, each with a short list of the user's own picks. */
export const WRITER_SUGGESTION_MODES = ["translate", "rewrite", "humanize"] as const;
export type WriterSuggestionMode = (typeof WRITER_SUGGESTION_MODES)[number];

type Catalog = Readonly<Record<WriterSuggestionMode, readonly string[]>>;

/** Everything that can be picked. */
export const WRITER_SUGGESTION_CATALOG: Catalog = {
  translate: [
    "english",
    "hindi",
    "hinglish",
    "french",
    "german",
    "spanish",
    "portuguese",
    "tamil",
    "telugu",
    "bengali",
    "marathi",
    "gujarati",
  ],
  rewrite: ["warm", "humor", "professional", "casual", "tighter", "sharper", "flirty", "dry"],
  humanize: ["natural", "shorter", "casual", "warmer", "looser", "spoken", "punchier", "messy"],
};

/** What a key offers until the user picks. */
export const WRITER_SUGGESTION_FALLBACK: Catalog = {
  translate: ["english", "hindi", "hinglish"],
  rewrite: ["warm", "humor", "professional"],
  humanize: ["natural", "shorter", "casual"],
};

export const WRITER_SUGGESTION_MAX = 8;

/** Where the shared store keeps each list. */
export const WRITER_SUGGESTION_PREF_KEYS = {
  translate: SHARED_KEYS.translateLanguages,
  rewrite: SHARED_KEYS.rewriteStyles,
  humanize: SHARED_KEYS.humanizeStyles,
} as const;

/** The persona has its lists under the same names. */
export const WRITER_SUGGESTION_TRAIT_KEYS = WRITER_SUGGESTION_PREF_KEYS;

export const catalogFor = (mode: WriterSuggestionMode) => WRITER_SUGGESTION_CATALOG[mode];

/** A list of its own, free to change. */
export const fallbackFor = (mode: WriterSuggestionMode) => [...WRITER_SUGGESTION_FALLBACK[mode]];
