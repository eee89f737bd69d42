/*
 * Turns a reply into lines of speech: presentReply sorts the body into a kind, facePieces lists
 * that kind's words in order, and the draft comes last. Empty pieces are dropped before the
 * joining, so an empty intro leaves no blank line.
 */
import type { AssistantMessage } from "../assistant-client";
import type { ReplyCard } from "../types";
import { presentReply } from "./presented-reply";

/** All that a reply says, as it is read out. */
export function spokenReply({ body, draft }: Pick<AssistantMessage, "body" | "draft">): string {
  return [...facePieces(body), draft.trim()].filter(Boolean).join("\n");
}

function facePieces(body: string): string[] {
  const face = presentReply(body);
  switch (face.kind) {
    case "text":
      return [face.body];
    case "bullets":
      return [face.intro, ...face.lines];
    case "stats": {
      const stats = face.stats.map(({ label, value }) => `${label} ${value}`);
      return [face.intro, ...stats, ...face.rows.map(cardWords), ...face.notes];
    }
    default:
      return [face.intro, ...face.cards.map(cardWords), ...face.notes];
  }
}

/**
 * A card without a detail or a `when` gets no stray full stop.
 */
const cardWords = ({ title, detail, when }: ReplyCard): string =>
  [title, detail, when].filter(Boolean).join(". ");
