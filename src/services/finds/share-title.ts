import { beginningOf } from "../../words/letters";
import { firstWebAddress, isWebAddress, withoutLinks } from "../../words/web-address";

const LONGEST_CAPTION = 140;

/** What saved content is called: its title, else its caption, else the site that it is from. */
export function shareTitle(text: string, url: string, title = ""): string {
  const ownTitle = title.trim();
  if (ownTitle && ownTitle !== url.trim()) return ownTitle;
  return (
    captionLine(text) || hostFromUrl(url) || hostFromUrl(firstWebAddress(text)) || "Saved link"
  );
}

const captionLine = (text: string) =>
  beginningOf(text.split("\n").map(captionIn).find(Boolean) ?? "", LONGEST_CAPTION);

/** What a line of a shared text says: of one that begins with its link, the words behind that. */
export function captionIn(line: string): string {
  const text = line.trim();
  return isWebAddress(text) ? withoutLinks(text) : text;
}

// The phone's URL class takes any text for an address, and knows no host that is written in capitals.
const HOST = /^[a-z][a-z\d+.-]*:\/\/(?:[^\s/?#]*@)?(?:www\.)?([^\s/?#:@]+)(?::\d*)?(?=[/?#]|$)/i;

/** The site of an absolute address, as people call it; "" for anything else. */
export function hostFromUrl(url: string): string {
  // Browsers take a "\" for a "/", and end the host there.
  return HOST.exec(url.trim().replaceAll("\\", "/"))?.[1].toLowerCase() ?? "";
}
