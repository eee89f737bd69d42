export const WRITER_MODES = ["grammar", "rewrite", "translate", "detect", "humanize"] as const;
export type WriterMode = (typeof WRITER_MODES)[number];

/** A version that the server writes when no tone is asked for, under its tone's id. */
export interface Version {
  tone: string;
  label: string;
}

interface ModeCopy {
  title: string;
  signature: string;
  emptyTitle: string;
  emptyLede: string;
  placeholder: string;
  send: string;
  thinking: string;
  footer: string;
  /** Follows "Could not" and "Top up to keep". */
  errorVerb: string;
  versions: readonly Version[];
}

export const WRITER_MODE_COPY: Record<WriterMode, ModeCopy> = {
  grammar: {
    title: "Fix",
    signature: "clean",
    emptyTitle: "Drop a line.",
    emptyLede: "Type below like a chat. We send back a cleaner version. Tap copy when it lands.",
    placeholder: "Type a draft",
    send: "Fix",
    thinking: "Fixing",
    footer: "Runs entirely on this phone. Zero cloud logs.",
    errorVerb: "fix grammar",
    versions: [
      { tone: "faithful", label: "Fixed line" },
      { tone: "tighter", label: "Tighter" },
      { tone: "shortest", label: "Shortest" },
    ],
  },
  rewrite: {
    title: "Rewrite",
    signature: "energy",
    emptyTitle: "Same point.",
    emptyLede: "Send a draft. We send back casual, warmer, and sharper. Tap one to copy.",
    placeholder: "Rewrite this",
    send: "Go",
    thinking: "Rewriting",
    footer: "Or tap rewrite on the keyboard.",
    errorVerb: "rewrite",
    versions: [
      { tone: "casual", label: "Casual" },
      { tone: "warmer", label: "Warmer" },
      { tone: "sharper", label: "Sharper" },
    ],
  },
  translate: {
    title: "Translate",
    signature: "yours",
    emptyTitle: "Say it another way.",
    emptyLede: "Send a draft. We send English, Hinglish, and a keep-yours clean-up.",
    placeholder: "Translate this",
    send: "Go",
    thinking: "Translating",
    footer: "Or tap translate on the keyboard.",
    errorVerb: "translate",
    versions: [
      { tone: "english", label: "English" },
      { tone: "hinglish", label: "Hinglish" },
      { tone: "keep", label: "Keep" },
    ],
  },
  detect: {
    title: "Detect AI",
    signature: "assistant",
    emptyTitle: "Check a draft.",
    emptyLede: "We score how AI-ish it reads, then offer natural rewrites. Tap to copy.",
    placeholder: "Paste to check",
    send: "Check",
    thinking: "Checking",
    footer: "Or tap detect on the keyboard.",
    errorVerb: "detect AI",
    versions: [
      { tone: "verdict", label: "Verdict" },
      { tone: "natural", label: "Natural" },
      { tone: "softer", label: "Softer" },
    ],
  },
  humanize: {
    title: "Humanize",
    signature: "text",
    emptyTitle: "De-draft it.",
    emptyLede: "Send polished copy. We send natural, shorter, and casual. Tap one to copy.",
    placeholder: "Too polished",
    send: "Go",
    thinking: "Humanizing",
    footer: "Or tap humanize on the keyboard.",
    errorVerb: "humanize",
    versions: [
      { tone: "natural", label: "Natural" },
      { tone: "shorter", label: "Shorter" },
      { tone: "casual", label: "Casual" },
    ],
  },
};
