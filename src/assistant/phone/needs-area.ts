const ERRANDS = /\b(book|reserve|buy|pay for|flights?)\b/i;
const NEAR_QUESTIONS =
  /\b(weather|forecast|hotels?|restaurants?|restos?|cafes?|places to eat|where to eat|near me|nearby|around here)\b/i;

/** Any other word of some length may be the name of a place. */
const PLACELESS_WORDS = new Set(
  `what whats what's the weather forecast like for today tomorrow tonight please tell show find get
  best good any some near nearby around here you can could eat places place hotel hotels restaurant
  restaurants resto restos cafe cafes and with from where should looking look`.split(/\s+/),
);

/** Whether a message asks about what is near, without saying where. */
export function needsArea(message: string): boolean {
  if (ERRANDS.test(message) || !NEAR_QUESTIONS.test(message)) return false;
  const words = message
    .toLowerCase()
    .replace(/[^\p{L}\p{M}\p{N}'\s]/gu, " ")
    .split(/\s+/);
  // "東京" is a place in two letters.
  return words.every((word) => /^[a-z\d']{0,2}$/.test(word) || PLACELESS_WORDS.has(word));
}
