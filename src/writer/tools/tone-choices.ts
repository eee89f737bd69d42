/** A way to write that the server knows by its id. */
export interface ToneChoice {
  id: string;
  label: string;
  emoji: string;
}

export const FIX_TONES: readonly ToneChoice[] = [
  { id: "flirty", label: "Flirty", emoji: "🔥" },
  { id: "concise", label: "Concise", emoji: "⚡" },
  { id: "nonchalant", label: "Nonchalant", emoji: "🧊" },
  { id: "polite", label: "Polite", emoji: "💼" },
  { id: "de-escalate", label: "De-escalate", emoji: "🧠" },
];

export const REWRITE_TONES: readonly ToneChoice[] = [
  { id: "dry", label: "sound less eager", emoji: "⚡" },
  { id: "flirty", label: "Flirty", emoji: "🔥" },
  { id: "sharper", label: "more direct", emoji: "🎯" },
  { id: "tighter", label: "cut the fluff", emoji: "✂️" },
  { id: "casual", label: "nonchalant", emoji: "🧊" },
];

export const HUMAN_INTENTIONS: readonly ToneChoice[] = [
  { id: "natural", label: "more natural", emoji: "✨" },
  { id: "spoken", label: "sound like me", emoji: "🔥" },
  { id: "looser", label: "zero cringe", emoji: "🧊" },
  { id: "punchier", label: "cut buzzwords", emoji: "✂️" },
  { id: "casual", label: "text-ready", emoji: "💬" },
];
