import type { FriendPerson } from "../../services/friends/friends-client";

type Named = Pick<FriendPerson, "display_name" | "username">;

/** What somebody is called on screen; some have set up neither a name nor a handle. */
export const nameOf = ({ display_name, username }: Named): string =>
  display_name.trim() || username.trim() || "Someone";

export const handleOf = ({ username }: Named): string => username.trim() && `@${username.trim()}`;

/** Two letters that stand for a name. Half of an emoji would be drawn as a box. */
export function initialsOf(name: string): string {
  const [first, second] = name.trim().split(/\s+/);
  const letters = second ? [[...first][0], [...second][0]] : [...first].slice(0, 2);
  return letters.join("").toUpperCase();
}
