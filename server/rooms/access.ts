import { accountOf, type RequestContext } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { postsFor } from "./hidden";
import type { Comment, Member, Post, Room } from "./room";
import { joinedRoomsOf, memberIn, roomsOf } from "./rooms";

interface Visit {
  room: Room;
  member: Member;
}

/** The room of the path, whoever asks. */
export function roomOf(world: World, context: RequestContext): Room {
  const room = roomsOf(world).find(({ id }) => id === context.req.param("id"));
  return room ?? refuse(404, "This room is no longer here.");
}

/** The room of the path, for those inside. */
export function visitOf(world: World, context: RequestContext): Visit {
  const room = roomOf(world, context);
  const member = memberIn(room, accountOf(context));
  return member ? { room, member } : refuse(403, "Join this room first.");
}

/** The room of the path, for its owner and admins. */
export function managedRoom(world: World, context: RequestContext): Room {
  const { room, member } = visitOf(world, context);
  return member.role === "member" ? refuse(403, "Only the owner and admins can do this.") : room;
}

export function ownedRoom(world: World, context: RequestContext): Room {
  const { room, member } = visitOf(world, context);
  return member.role === "owner" ? room : refuse(403, "Only the owner of the room can do this.");
}

/** The post of the path, with its room, for those inside who haven't hidden it. */
export function postOf(world: World, context: RequestContext): { room: Room; post: Post } {
  const account = accountOf(context);
  for (const room of joinedRoomsOf(world, account)) {
    const post = postsFor(world, account, room).find(({ id }) => id === context.req.param("id"));
    if (post) return { room, post };
  }
  return refuse(404, "This message is no longer here.");
}

/** Takes a message out of its list, for its writer and for those who run the room. */
export function removeMessage<Message extends Comment>(
  context: RequestContext,
  room: Room,
  messages: Message[],
  message: Message,
): void {
  const account = accountOf(context);
  const isMine = message.author_id === account.id;
  if (!isMine && memberIn(room, account)?.role === "member") {
    refuse(403, "You can delete your own messages only.");
  }
  messages.splice(messages.indexOf(message), 1);
}
