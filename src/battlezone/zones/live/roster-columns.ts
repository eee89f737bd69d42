/** With its buttons side by side. */
const CARD_WIDTH = 156;

/** How many people of a private zone stand side by side in so many points. */
export const rosterColumns = (width = 0): number =>
  Math.min(3, Math.max(2, Math.floor(width / CARD_WIDTH)));
