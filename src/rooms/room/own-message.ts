import { serverNow } from "../../platform/server-clock";
import { findImageUrl } from "../../services/find-media/find-image";
import type { Find } from "../../services/finds/find";
import type { RoomPost } from "../../services/rooms/room-records";
import type { ThreadLine } from "../../ui/thread/near-lines";

/** What the user says: words, or a find of theirs. */
export type Said = { words: string } | { find: Find };

/** Something that the user has said, in a room or in reply to a post, until the server tells it itself. */
export function ownMessage(id: string, said: Said, author_name = "You"): RoomPost {
  return {
    id,
    author_id: "",
    author_name,
    ...("find" in said ? { body: "", save: shared(said.find) } : { body: said.words }),
    mine: true,
    liked: false,
    like_count: 0,
    comment_count: 0,
    created_at: new Date(serverNow()).toISOString(),
  };
}

const shared = (find: Find): RoomPost["save"] => {
  const { id, title, category, summary } = find;
  return { id, title, image_url: findImageUrl(find), topic: category, summary, category };
};

/** The same before the server has answered. */
export const messageOnItsWay = (said: Said, author_name?: string): RoomPost & ThreadLine => ({
  ...ownMessage("find" in said ? `sharing ${said.find.id}` : "", said, author_name),
  onItsWay: "find" in said ? said.find.title.trim() || "Shared" : said.words,
});
