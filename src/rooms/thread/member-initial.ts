import { initial } from "../../words/initial";

/** What a member's disc reads: "You" for the user alone, and "?" for who has no name. */
export function memberInitial(name: string): string {
  const trimmed = name.trim();
  return trimmed.toLowerCase() === "you" ? "You" : initial(trimmed);
}
