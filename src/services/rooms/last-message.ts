import { isolated } from "../../words/isolated";
import type { Session } from "../http/session";
import { displayLine, looksLikePayload } from "./display-line";
import { listRoomComments, listRoomPosts } from "./room-posts-client";
import type { RoomComment, RoomPost } from "./room-records";

type Message = Pick<RoomPost | RoomComment, "body" | "author_name" | "created_at"> & {
  save?: { title: string };
};

/** "Asha: See you there", "" for a message that has no words. */
function messageLine({ body, save, author_name }: Message): string {
  const title = save?.title.trim() ?? "";
  const line = displayLine(body) || (looksLikePayload(title) ? "" : title);
  const author = author_name.trim();
  return line && author ? `${isolated(author)}: ${isolated(line)}` : line;
}

/** A room's newest line. */
interface RoomLastMessage {
  line: string;
  /** When the message came that it stands for; "" when there is none. */
  at: string;
}

/** An unreadable time is earlier than any other. */
const timeOf = ({ created_at }: Message) => Date.parse(created_at) || Number.NEGATIVE_INFINITY;

/** The newest of a room's latest posts, newest first, and of the latest reply to the newest. */
export function lastMessage(
  posts: readonly Message[],
  reply: Message | undefined,
  fallback = "",
): RoomLastMessage {
  const [newest] = posts;
  const replyLine = reply ? messageLine(reply) : "";
  if (reply && replyLine && (!newest || timeOf(reply) >= timeOf(newest))) {
    return { line: replyLine, at: reply.created_at };
  }
  const lines = posts.slice(0, 2).map(messageLine);
  return { line: lines.find(Boolean) ?? displayLine(fallback), at: newest?.created_at ?? "" };
}

/** Looks up a room's newest line. */
export async function fetchLastMessage(
  session: Session,
  roomId: string,
  fallback = "",
): Promise<RoomLastMessage> {
  const { items: posts } = await listRoomPosts(session, roomId);
  const [newest] = posts;
  const replies =
    newest?.comment_count > 0 ? await listRoomComments(session, newest.id).catch(() => null) : null;
  return lastMessage(posts, replies?.items[0], fallback);
}

/** The same, but never fails: a room that can't be read has the fallback alone. */
export const roomLastMessage = (session: Session, roomId: string, fallback: string) =>
  fetchLastMessage(session, roomId, fallback).catch(
    (): RoomLastMessage => ({ line: displayLine(fallback), at: "" }),
  );
