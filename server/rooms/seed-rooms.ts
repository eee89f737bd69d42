/*
 * Builds the rooms a world starts with from written seeds. Each seed becomes a room whose times
 * are counted back from the start of the clock, its messages become posts, and short lines are
 * split into speaker and words. planVisits gets the finished rooms before they are handed out.
 */
import { isoTime, MINUTE } from "../clock";
import { idOfSaved } from "../finds/library";
import type { World } from "../world";
import { INTEREST_ROOMS } from "./interest-rooms.seeds";
import { planVisits } from "./neighbours";
import { newMember, newRoom, type Post, type Room } from "./room";
import { ROOMS, type SeededRoom } from "./rooms.seeds";
import type { Said, SeededMessage } from "./seeded-message";

export function seedRooms(world: World): Room[] {
  const rooms = [...ROOMS, ...INTEREST_ROOMS].map((seed) => seedRoom(seed, world.clock.startedAt));
  planVisits(world, rooms);
  return rooms;
}

function seedRoom(seed: SeededRoom, now: number): Room {
  const { id, name, about, cover, isPublic, isInterest, owner, admins = [], members } = seed;
  const { latest, gap, seen = 0, messages, collections = {} } = seed;
  // Everybody joins one gap or more before the first post's unshifted time. With latest 10, gap 8
  // and 4 messages, people join 42 before now, and the first post is 34 old.
  const oldest = now - latest - messages.length * gap;
  const people = [
    newMember(owner, "owner", isoTime(oldest)),
    ...admins.map((admin) => newMember(admin, "admin", isoTime(oldest))),
    ...members.map((member) => newMember(member, "member", isoTime(oldest))),
  ];
  return newRoom({
    id,
    name,
    description: about,
    cover,
    is_public: isPublic ?? false,
    is_interest: isInterest ?? false,
    members: people.map((member) => ({ ...member, seen_at: isoTime(now - seen) })),
    posts: messages.toReversed().map((message, index) => {
      // People don't write by the clock.
      const age = latest + (index + (index % 3) / 4) * gap;
      // Seeds run oldest first and posts newest first, so ids are counted down: of 4 messages,
      // index 0 gets "-4" and index 3 gets "-1". With latest 10 and gap 8 their ages are 10, 20,
      // 30 and 34; the shift is at most half a gap, so the order holds.
      return seedPost(`${id}-${messages.length - index}`, message, now - age);
    }),
    collections: Object.entries(collections).map(([theme, sources], index) => ({
      id: `${id}-collection-${index + 1}`,
      name: theme,
      source_shelf: "",
      source_topic: theme,
      items: sources.map((source) => ({ id: source, find_id: idOfSaved(owner, source) })),
    })),
  });
}

function seedPost(id: string, message: SeededMessage, time: number): Post {
  const said: Said = typeof message === "string" ? spoken(message) : message;
  const { by, text = "", shows, replies = [], likes = [] } = said;
  return {
    id,
    author_id: by,
    text,
    created_at: isoTime(time),
    find_id: shows ? idOfSaved(by, shows) : "",
    liked_by: new Set(likes),
    comments: replies.toReversed().map((reply, index) => {
      const { by: author_id, text: answer } = spoken(reply);
      // The place in the written order, counted from 1. Of three replies, the last one comes first
      // here, with number 3, and is dated three minutes after the post.
      const number = replies.length - index;
      return {
        id: `${id}-${number}`,
        author_id,
        text: answer,
        created_at: isoTime(time + number * MINUTE),
      };
    }),
  };
}

/** "kabir: Hello" is what Kabir says. */
function spoken(line: string) {
  // The s flag lets the words run over several lines. A line without a speaker in front gives two
  // empty texts.
  const [, by = "", text = ""] = line.match(/^(\w+): (.*)$/s) ?? [];
  return { by, text };
}
