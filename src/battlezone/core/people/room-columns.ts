/** With a name of eleven letters in one piece. */
const CARD_WIDTH = 100;

/** How many faces have room side by side in so many points, or before these are known. */
export const roomColumns = (width = Number.POSITIVE_INFINITY): number =>
  Math.min(4, Math.max(2, Math.floor(width / CARD_WIDTH)));

/** How many of them stand in a row, so that no row is left nearly empty. */
export const evenColumns = (count: number, most: number): number =>
  Math.ceil(count / Math.ceil(count / most)) || 1;
