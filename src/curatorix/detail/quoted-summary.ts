const LONGEST_QUOTE = 160;

/** A short summary stands in quotation marks, once; a long one is plain text. */
export function quotedSummary(summary: string): { text: string; isQuote: boolean } {
  // Marks at both ends that belong to two quotations stay.
  const text = summary
    .trim()
    .replace(/^["“]([^"“”]*)["”]$/, "$1")
    .trim();
  const isQuote = text.length <= LONGEST_QUOTE && !text.includes("\n");
  return { text: isQuote ? `“${text}”` : text, isQuote };
}
