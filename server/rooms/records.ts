/*
 * Turns rooms, members, collections, comments and posts into the records that the app receives.
 * Each is made for the account that asks: its role, its hidden posts, its friends and its likes
 * shape what comes out. The short room record is the base of the detailed one, which adds the
 * first page of members and of each collection, and the page functions also serve later pages from
 * a cursor. Nothing here changes a room.
 */
import { findAnywhere } from "../finds/library";
import { shelfShownTo } from "../finds/shown-shelf";
import { areFriends } from "../friendships";
import { accountOf, pageOf, type RequestContext } from "../http";
import { nameOf } from "../people";
import { pictureUrl } from "../pictures/pictures";
import type { World } from "../world";
import { postsFor, shownTo } from "./hidden";
import type { Collection, Comment, Post, Room } from "./room";
import { findsHeldBy, memberIn, membersOf } from "./rooms";

const MEMBERS = 20;
const ITEMS = 20;

/** A room as lists, previews and invites show it. */
export function roomRecord(world: World, context: RequestContext, room: Room) {
  const account = accountOf(context);
  const member = memberIn(room, account);
  const members = membersOf(world, room);
  // What is said in a room is for those inside.
  const posts = member ? postsFor(world, account, room) : [];
  // Posts lie latest first, so this is the newest one that the account may see. For somebody
  // outside there is none, and the unseen count is 0. A post without text gives its find's title
  // as the latest line.
  const latest = posts[0];
  return {
    id: room.id,
    name: room.name,
    description: room.description,
    cover_image_url: pictureUrl(context, room.cover),
    member_count: members.length,
    owner_name: nameOf(world, members.find(({ role }) => role === "owner")?.user_id ?? ""),
    role: member?.role ?? "",
    is_public: room.is_public,
    unseen_count: posts.filter(
      ({ author_id, created_at }) =>
        author_id !== account.id && created_at > (member?.seen_at ?? ""),
    ).length,
    latest_line: latest?.text || findAnywhere(world, latest?.find_id ?? "")?.find.title || "",
    child_count: findsHeldBy(room).size,
  };
}

/** All that those inside see at once: the first page of everything. */
export function roomDetail(world: World, context: RequestContext, room: Room) {
  // Plain members get an empty list of invites. Those who get them see id and revoked only: the
  // token and the expiry are left out.
  const member = memberIn(room, accountOf(context));
  return {
    ...roomRecord(world, context, room),
    muted: member?.muted ?? false,
    post_count: postsFor(world, accountOf(context), room).length,
    members: memberPage(world, context, room).items,
    invites:
      member?.role === "member" ? [] : room.invites.map(({ id, revoked }) => ({ id, revoked })),
    collections: room.collections.map((collection) => {
      const { id, name, source_shelf, source_topic } = collection;
      const { items, total } = itemPage(world, context, collection);
      return { id, name, source_shelf, source_topic, item_count: total, items };
    }),
  };
}

/** The cursor of this list is a person's id: the app makes the first one by itself. */
export function memberPage(world: World, context: RequestContext, room: Room, before?: string) {
  const account = accountOf(context);
  // Pages are cut from this list by id, so the id has to be the user id. A room of 22 gives 20
  // members first and, with the twentieth's id as the cursor, the other 2.
  const members = membersOf(world, room).map(({ user_id, role }) => ({
    id: user_id,
    user_id,
    name: user_id === account.id ? "You" : nameOf(world, user_id),
    role,
    is_friend: areFriends(world, account, user_id),
  }));
  return pageOf(members, before, MEMBERS);
}

export function itemPage(
  world: World,
  context: RequestContext,
  collection: Collection,
  before?: string,
) {
  // Items whose find is gone are dropped before the page is cut, so they leave no gaps in it. The
  // id is the item's place in the collection, while find_id names the find itself.
  const records = collection.items.flatMap(({ id, find_id }) => {
    const found = findAnywhere(world, find_id);
    if (!found) return [];
    const { title, summary, picture } = found.find;
    const category = shelfShownTo(world, accountOf(context), found.find);
    return { id, find_id, title, category, summary, image_url: pictureUrl(context, picture) };
  });
  return pageOf(records, before, ITEMS);
}

export function commentRecord(world: World, context: RequestContext, comment: Comment) {
  const { id, author_id, text, created_at } = comment;
  const mine = author_id === accountOf(context).id;
  return { id, author_id, author_name: nameOf(world, author_id), body: text, mine, created_at };
}

export function postRecord(world: World, context: RequestContext, post: Post) {
  const account = accountOf(context);
  return {
    ...commentRecord(world, context, post),
    save: shownFind(world, context, post.find_id),
    liked: post.liked_by.has(account.id),
    like_count: post.liked_by.size,
    comment_count: shownTo(world, account, post.comments).length,
  };
}

export function shownFind(world: World, context: RequestContext, findId: string) {
  const found = findAnywhere(world, findId);
  // An undefined save vanishes from the JSON, so a post without a find simply lacks that field.
  if (!found) return undefined;
  const { id, title, summary, picture } = found.find;
  // The shelf as this reader may see it, sent under both topic and category.
  const category = shelfShownTo(world, accountOf(context), found.find);
  const image_url = pictureUrl(context, picture);
  return { id, title, image_url, topic: category, summary, category };
}
