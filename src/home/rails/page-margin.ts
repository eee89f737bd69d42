/** What home leaves free beside its content. Rails reach over it, to the edges of the screen. */
export const PAGE_MARGIN = 20;
