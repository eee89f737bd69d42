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

/** The modes that have no page of their own, but a chat. */
export type ChatMode = Extract<WriterMode, "rewrite" | "detect">;

export const WRITER_MODE_COPY: Record<ChatMode, ModeCopy> = {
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
};
