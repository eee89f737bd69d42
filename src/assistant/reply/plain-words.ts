import { oneSpaced } from "../../words/one-spaced";

// Addresses are matched first and kept: their ids may hold "__".
const EMPHASIS = /(https?:\/\/[^\s*]*[^\s*_])|\*|__/gi;
const MARKDOWN_LINK = /\[[^[\]]*\]\((https?:\/\/[^\s)[\]]+)\)/gi;
const LABEL = /\[([^[\]]*)\]/g;
const SOURCE_LABEL = /\b(?:links?|tracks?|tracking|sources?|urls?)\b/i;

/** One line without its markdown: links as bare addresses, labels such as "[source]" gone. */
export function plainWords(line: string): string {
  return oneSpaced(
    line
      .replace(EMPHASIS, "$1")
      .replace(MARKDOWN_LINK, "$1")
      .replace(LABEL, (_, label: string) => (SOURCE_LABEL.test(label) ? "" : label.trim())),
  );
}

/** Paragraphs without their markdown, at most one blank line apart. */
export function plainParagraphs(lines: string[]): string {
  return lines
    .map(plainWords)
    .join("\n")
    .replace(/\n{3,}/g, "\n\n")
    .trim();
}
