import { isWebAddress, type LinkRun, wordsAndLinks } from "../../words/web-address";

const LONGEST_WRAPPED_PIECE = 179;

/** Cuts what the assistant says into plain runs and links; there is always at least one run. */
export function linkRuns(text?: string | null): LinkRun[] {
  const runs = wordsAndLinks(joinWrappedAddresses(text ?? ""));
  return runs.length > 0 ? runs : [{ text: "" }];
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
  // What an address holds beyond ASCII arrives in codes.
  if (!/^[!-~]+$/.test(piece) || isWebAddress(piece) || piece.startsWith("$")) return false;
  const isName = /^[A-Z][a-z]/.test(piece) && !piece.includes("/");
  if (isName && (!piece.includes("-") || piece.endsWith("."))) return false;
  if (/^[-./?#&%]/.test(piece)) return true;
  return /[./-]/.test(piece) && piece.length <= LONGEST_WRAPPED_PIECE;
}
