const CARD_WIDTH = 78;

/** How many faces stand side by side in so many points, or before these are known. */
export const roomColumns = (width = Number.POSITIVE_INFINITY): number =>
  Math.min(4, Math.max(2, Math.floor(width / CARD_WIDTH)));
