import type { Answer } from "./answer";

/**
 * Asks for what an order lacks. A tap puts the order so far into the message field; whoever answers
 * at once completes it without.
 */
export const askFor = (question: string, label: string, order: string): Answer => ({
  body: question,
  suggestions: [{ label, fill: order }],
});

/** The order that a message completes, when the last answer has asked for the rest of one. */
export function completedOrder(text: string, last?: Answer): string {
  const [chip, ...others] = last?.suggestions ?? [];
  return last?.body.includes("?") && chip?.fill && !others.length ? chip.fill + text : "";
}
