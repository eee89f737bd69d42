import type { FriendPerson } from "../../services/friends/friends-client";
import { initials } from "../../words/initial";
import { lettersOf } from "../../words/letters";

type Named = Pick<FriendPerson, "display_name" | "username">;

/** What somebody is called on screen; some have set up neither a name nor a handle. */
export const nameOf = ({ display_name, username }: Named): string =>
  display_name.trim() || username.trim() || "Someone";

export const handleOf = ({ username }: Named): string => username.trim() && `@${username.trim()}`;

/** Two letters that stand for a name. */
export function initialsOf(name: string): string {
  const words = name.trim().split(/\s+/);
  return words.length > 1 ? initials(name) : lettersOf(words[0]).slice(0, 2).join("").toUpperCase();
}
