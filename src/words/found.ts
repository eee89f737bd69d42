/** What a search has come to: "3 found", "20+ found" where more can be loaded, or the words for nothing. */
export const foundWords = (count: number, none: string, hasMore = false): string =>
  count > 0 ? `${count}${hasMore ? "+" : ""} found` : none;
