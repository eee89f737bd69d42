import type { WriterFace } from "../writer-face";
import type { RecentLook } from "./recent-look";
import { WRITER_OPERATIONS } from "./writer-operations";

/** How the card of a writer operation looks. */
export interface OperationChrome {
  face: WriterFace;
  label?: string;
  subtitle: string;
  badge: string;
  badgeBg: string;
  badgeFg: string;
  mark: "grammar" | "refresh" | "spark" | "emoji";
  emoji?: string;
}

/** The operations that are worth a card of their own. */
const showcaseOps = (look: RecentLook): OperationChrome[] => [
  {
    face: "grammar",
    label: "Grammar fix",
    subtitle: "Clean & natural",
    badge: "⚡ Instant",
    badgeBg: look.mint100,
    badgeFg: look.mint500,
    mark: "grammar",
  },
  {
    face: "rewrite",
    label: "Rewrite",
    subtitle: "Make punchier",
    badge: "🔥 Popular",
    badgeBg: look.coral50,
    badgeFg: look.coral500,
    mark: "refresh",
  },
  {
    face: "humanize",
    label: "Tone match",
    subtitle: "Sync energies",
    badge: "Flirty",
    badgeBg: look.purple50,
    badgeFg: look.purple600,
    mark: "spark",
  },
];

export const opChromeFor = (face: WriterFace, look: RecentLook): OperationChrome =>
  showcaseOps(look).find((operation) => operation.face === face) ?? {
    face,
    label: WRITER_OPERATIONS.get(face)?.label,
    subtitle: "Writer tool",
    badge: "Recent",
    badgeBg: look.charcoal100,
    badgeFg: look.charcoal500,
    mark: "emoji",
    emoji: "✦",
  };
