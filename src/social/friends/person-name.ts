import type { FriendPerson } from "../../services/friends/friends-client";
import { initials } from "../../words/initial";
import { firstLetters } from "../../words/letters";

type Named = Pick<FriendPerson, "display_name" | "username">;

/** What somebody is called on screen; some have set up neither a name nor a handle. */
export const nameOf = ({ display_name, username }: Named): string =>
  display_name.trim() || username.trim() || "Someone";

export const handleOf = ({ username }: Named): string => username.trim() && `@${username.trim()}`;

/** Two letters that stand for a name. */
export function initialsOf(name: string): string {
  const isOneWord = !/\s/.test(name.trim());
  return isOneWord ? firstLetters(name.trim(), 2).toUpperCase() : initials(name);
}
