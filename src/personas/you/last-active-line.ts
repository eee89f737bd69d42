import { relativeAgo } from "../../words/relative-ago";

/** When the user last chatted, as far as the keyboard knows. */
export function lastActiveLine(lastActiveAt: string | null, now: Date): string {
  if (!lastActiveAt) return "no activity yet";
  const ago = relativeAgo(lastActiveAt, now);
  return `last active · ${ago === "Just now" ? "just now" : ago}`;
}
