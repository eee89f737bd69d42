import type { FriendPerson } from "../../services/friends/friends-client";

/** What the user can do about somebody, by how the two stand to each other. */
export type FriendAction = "add" | "accept" | "decline" | "remove";

export function actionsFor({
  relation,
  friendship_id,
}: Pick<FriendPerson, "relation" | "friendship_id">): readonly FriendAction[] {
  switch (relation) {
    case "friends":
      return ["remove"];
    case "incoming":
      // Without its id the request can't be answered.
      return friendship_id ? ["accept", "decline"] : [];
    case "none":
      return ["add"];
    default:
      return [];
  }
}
