/** For failures and for what can't be undone, on the glow's cards. */
export const ANALYZER_RED = "#FF8A9A";
