import { isWebLink } from "./shared-cover-url";

/** The address of a post that somebody typed or pasted; "" when it is none. */
export function usableLink(typed: string): string {
  const text = typed.trim();
  const link = isWebLink(text) ? text : `https://${text}`;
  const host =
    /^https?:\/\/(?:[^/?#\s]*@)?([^/?#\s:]+)(?::\d+)?(?:[/?#]\S*)?$/i.exec(link)?.[1] ?? "";
  return /[^.]\.[^.]/.test(host) ? link : "";
}
