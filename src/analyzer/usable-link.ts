import { firstWebAddress } from "../words/web-address";

/** The address of a post that somebody typed or pasted, also with words around it; "" without one. */
export function usableLink(typed: string): string {
  const link = firstWebAddress(typed) || `https://${typed.trim()}`;
  const host =
    /^https?:\/\/(?:[^/?#\s]*@)?([^/?#\s:]+)(?::\d+)?(?:[/?#]\S*)?$/i.exec(link)?.[1] ?? "";
  return /[^.]\.[^.]/.test(host) ? link : "";
}
