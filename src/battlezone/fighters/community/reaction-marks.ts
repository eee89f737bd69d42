import type { ReactionKind } from "../../core/reactions";

/** In the order in which they are offered. */
export const REACTION_MARKS: readonly { kind: ReactionKind; glyph: string; label: string }[] = [
  { kind: "heart", glyph: "❤️", label: "Heart" },
  { kind: "fire", glyph: "🔥", label: "Fire" },
  { kind: "clap", glyph: "👏", label: "Clap" },
  { kind: "laugh", glyph: "😄", label: "Laugh" },
];
