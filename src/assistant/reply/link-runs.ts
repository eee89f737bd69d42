import { isWebAddress, WEB_ADDRESS } from "../../words/web-address";
import type { LinkRun } from "../types";

// Two groups, so that splitting gives text, address, punctuation, text, and so on.
const ADDRESS = new RegExp(`(${WEB_ADDRESS})([.,;:!?]*)`, "i");
const LONGEST_WRAPPED_PIECE = 179;

/** Cuts a text into plain runs and links; there is always at least one run. */
export function linkRuns(text?: string | null): LinkRun[] {
  const shown = joinWrappedAddresses(text ?? "");
  if (!shown) return [{ text: "" }];
  return shown
    .split(ADDRESS)
    .map((run, index) => (index % 3 === 1 ? { text: run, href: run } : { text: run }))
    .filter((run) => run.text);
}

/** Replies arrive with long addresses broken over several lines. */
function joinWrappedAddresses(text: string): string {
  const pieces: string[] = [];
  let afterAddress = false;
  for (const line of text.split(/\r?\n/)) {
    if (afterAddress && continuesAddress(line.trim())) {
      const last = pieces.length - 1;
      pieces[last] = pieces[last].trimEnd();
      pieces.push(line.trim());
    } else {
      if (pieces.length) pieces.push("\n");
      pieces.push(line);
      afterAddress = endsWithAddress(line);
    }
  }
  return pieces.join("");
}

function endsWithAddress(line: string): boolean {
  const lastWord = line.trimEnd().split(/\s/).at(-1) ?? "";
  return /https?:\/\/./i.test(lastWord);
}

function continuesAddress(piece: string): boolean {
  if (!piece || /\s/.test(piece) || isWebAddress(piece) || /^[₹$€£]/.test(piece)) return false;
  const isName = /^[A-Z][a-z]/.test(piece) && !piece.includes("/");
  if (isName && (!piece.includes("-") || piece.endsWith("."))) return false;
  if (/^[-./?#&%]/.test(piece)) return true;
  return /[./-]/.test(piece) && piece.length <= LONGEST_WRAPPED_PIECE;
}
