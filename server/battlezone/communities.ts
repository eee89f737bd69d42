/*
 * Keeps the communities around fighters and serves their page, posts, members and reactions. Each
 * world holds one map from fighter to community, seeded for the known fighters and extended on
 * first use for others. The handlers find the fighter, go through `visitOf` where membership is
 * required, change the community in place and answer through `record` or `postRecord`, which shape
 * it for the account that asks. Members and posts draw their ids from one rising counter and are
 * appended, so the order of the arrays is the order of the ids. Paging in both lists relies on
 * that.
 */
import type { Account } from "../accounts";
import { DAY, isoTime, MINUTE } from "../clock";
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "../http";
import { pictureUrl } from "../pictures/pictures";
import { refuse } from "../refuse";
import { stateOf, type World } from "../world";
import { DIARIST, DIARY, DIARY_DAYS, MEMBERS, POSTS, type SeededPost } from "./communities.seeds";
import { CROWD } from "./crowd.seeds";
import { FIGHTERS, type SeededFighter } from "./fighters.seeds";
import { fighterAt, fighterName, follows } from "./roster";

/**
 * The order matters for the seeds: a kind's place here goes into the number of reactions that a
 * seeded post starts with.
 */
const KINDS = ["heart", "fire", "clap", "laugh"];
const PAGE = { posts: 30, members: 20 };

interface Member {
  id: number;
  userId: string;
  at: number;
}

interface Post {
  id: number;
  by: string;
  at: number;
  text: string;
  link: string;
  /** An address, or the name of a picture. */
  image: string;
  /** Where its video lies, "" while that is on the way; null for what is no recording. */
  recording: string | null;
  /** Who has reacted, by the kind of reaction. */
  reactions: Map<string, Set<string>>;
}

/**
 * Both lists run from the oldest to the newest, with rising ids. Insert at the end, or the pages
 * will skip or repeat entries.
 */
interface Community {
  members: Member[];
  posts: Post[];
}

/**
 * The state itself is passed on as the holder of `lastId`, so the count runs on from one community
 * to the next and no two members or posts share an id.
 */
const stateOfCommunities = stateOf((world) => {
  const state = { lastId: 0, byFighter: new Map<string, Community>() };
  for (const { id } of FIGHTERS) state.byFighter.set(id, seedCommunity(world, id, state));
  return state;
});

/**
 * Members are numbered before posts, because the object literal is evaluated from top to bottom.
 * The diarist's community has written diary entries and the crowd as members; the others take
 * theirs from the seeds, or start empty.
 */
function seedCommunity(world: World, fighter: string, ids: { lastId: number }): Community {
  const posts = fighter === DIARIST ? diary() : (POSTS[fighter] ?? []);
  const members = fighter === DIARIST ? CROWD.map(([id]) => id) : [];
  // The set drops whoever is listed twice and keeps their first place, which decides when they
  // joined.
  const joined = new Set([...members, ...(MEMBERS[fighter] ?? [])]);
  // Times are set back from the start of the world. Of three members the first joined 3 days and
  // 40 minutes before it and the last 1 day and 40 minutes; of three posts the last is just 40
  // minutes old.
  const before = (days: number) => world.clock.startedAt - days * DAY - 40 * MINUTE;
  return {
    members: [...joined].map((userId, index) => ({
      id: ++ids.lastId,
      userId,
      at: before(joined.size - index),
    })),
    posts: posts.map((post, index) => ({
      id: ++ids.lastId,
      by: post.by,
      at: before(posts.length - index - 1),
      text: post.text,
      link: post.link ?? "",
      image: post.picture ?? "",
      recording: post.recording ?? null,
      reactions: new Map(
        KINDS.map((kind, place) => [kind, new Set(members.slice(0, (index * 7 + place * 5) % 9))]),
      ),
    })),
  };
}

/**
 * The count starts at 60 squats and grows by 2 a day, so day 1 has 60 and day 11 has 80. The
 * sentences of `DIARY` start over when they run out.
 */
const diary = (): SeededPost[] =>
  Array.from({ length: DIARY_DAYS }, (_, index) => ({
    by: DIARIST,
    text: `Day ${index + 1}. ${60 + 2 * index} squats. ${DIARY[index % DIARY.length]}`,
  }));

/**
 * A fighter who came after the seeding has no entry yet. The empty community is stored before it
 * is returned, or whatever a caller pushes into it would be lost.
 */
function communityOf(world: World, fighter: string): Community {
  const { byFighter } = stateOfCommunities(world);
  const community = byFighter.get(fighter) ?? { members: [], posts: [] };
  byFighter.set(fighter, community);
  return community;
}

/**
 * The fighter whose community it is need not be listed as a member, so callers that decide about
 * access check for the owner separately.
 */
export const isMember = (world: World, fighter: string, userId: string): boolean =>
  communityOf(world, fighter).members.some((member) => member.userId === userId);

/** Those who have gathered around a fighter. Only they read what is said there. */
export function communityRoutes(world: World): Routes {
  const routes = createRoutes();
  const base = "/battlezone/fighters/:id/community/";
  // Goes on with the counter that the seeds have used, so new entries sort behind the seeded ones.
  const nextId = () => ++stateOfCommunities(world).lastId;

  // The gate for posting and reacting: the fighter must exist, and the account must be that
  // fighter or a member. Handlers call it before they read the body, so outsiders are turned away
  // first.
  const visitOf = (context: RequestContext) => {
    const fighter = fighterAt(world, context);
    const account = accountOf(context);
    const isOwn = fighter.id === account.id;
    if (!isOwn && !isMember(world, fighter.id, account.id)) {
      refuse(403, "Join this community first.");
    }
    return { fighter, account, isOwn, community: communityOf(world, fighter.id) };
  };

  // Outsiders aren't refused here; `record` gives them the page with an empty list of posts, so
  // that they can see what they might join.
  routes.get(base, (context) => context.json(record(world, context, fighterAt(world, context))));

  routes.post(base, async (context) => {
    const { fighter, account, isOwn, community } = visitOf(context);
    // Members need to follow the fighter as well, so joining alone doesn't let them write. The
    // owner needs neither.
    if (!isOwn && !follows(world, account, fighter.id)) refuse(403, "Follow this fighter first.");
    const body = await bodyOf(context);
    const [text = "", link = "", image = ""] = [body.text, body.link_url, body.image_url].map(
      (entry) => textOf(entry).trim(),
    );
    // The entries are trimmed by now, so one of nothing but spaces counts as empty. One of the
    // three is enough.
    if (!text && !link && !image) refuse(400, "Write something first.");
    // The id is drawn and the post appended without an await between them, so two requests at once
    // can't get their posts out of order.
    community.posts.push({
      id: nextId(),
      by: account.id,
      at: world.clock.now(),
      text,
      link,
      image,
      recording: null,
      reactions: new Map(),
    });
    return context.json(record(world, context, fighter), 201);
  });

  routes.post(`${base}join/`, (context) => {
    const fighter = fighterAt(world, context);
    const { id: userId } = accountOf(context);
    // Joining twice changes nothing and keeps the first date. The owner isn't added, since they
    // have access anyway.
    if (fighter.id !== userId && !isMember(world, fighter.id, userId)) {
      const { members } = communityOf(world, fighter.id);
      members.push({ id: nextId(), userId, at: world.clock.now() });
    }
    return context.json(record(world, context, fighter));
  });

  routes.post(`${base}leave/`, (context) => {
    const fighter = fighterAt(world, context);
    const community = communityOf(world, fighter.id);
    const { id } = accountOf(context);
    // This puts a new array in place of the old one, so don't hold on to `members` across a leave.
    // Who wasn't a member gets the same answer, posts of those who leave stay, and who joins again
    // goes to the end with a new id.
    community.members = community.members.filter(({ userId }) => userId !== id);
    return context.json(record(world, context, fighter));
  });

  /** The app names the last member that it has: the next ones are those who joined after. */
  routes.get(`${base}members/`, (context) => {
    const { members } = communityOf(world, fighterAt(world, context).id);
    const last = Number(context.req.query("before_id") ?? 0);
    // Despite its name, `before_id` is a lower bound here: with ids 1 to 45, a value of 20 gives
    // 21 to 40. Without it the list starts at the first member.
    const next = members.filter(({ id }) => id > last).slice(0, PAGE.members);
    return context.json(next.map((member) => memberRecord(world, member)));
  });

  routes.post(`${base}:post/react/`, async (context) => {
    const { account, community } = visitOf(context);
    const kind = textOf((await bodyOf(context)).kind);
    if (!KINDS.includes(kind)) refuse(400, "This reaction is unknown.");
    const id = Number(context.req.param("post"));
    // An id that isn't a number becomes NaN, which equals nothing, and so ends in the 404 below.
    const post = community.posts.find((entry) => entry.id === id);
    if (!post) return refuse(404, "This post is gone.");
    // A post written by a user starts with an empty map, so the set for a kind may have to be made
    // here and is stored below.
    const given = post.reactions.get(kind) ?? new Set();
    // `delete` tells whether the account was in the set. If so, the reaction is now taken back; if
    // not, it is added. One account thus counts at most once per kind.
    if (!given.delete(account.id)) given.add(account.id);
    post.reactions.set(kind, given);
    return context.json(postRecord(world, context, account, post));
  });

  return routes;
}

/**
 * Builds the page as the asking account may see it. Every route that answers with it also takes
 * its `before_id` from the query.
 */
function record(
  world: World,
  context: RequestContext,
  { id, occupation, location }: SeededFighter,
) {
  const account = accountOf(context);
  const { members, posts } = communityOf(world, id);
  const isOwn = id === account.id;
  const canRead = isOwn || isMember(world, id, account.id);
  // A missing, zero or unreadable id becomes Infinity, which leaves all posts in and so gives the
  // newest page.
  const before = Number(context.req.query("before_id") ?? 0) || Infinity;
  // Takes the last 30 of those that are older, still the oldest first. Of 72 posts the first
  // request gets 43 to 72, the next 13 to 42 and the third 1 to 12.
  const page = posts.filter((post) => post.id < before).slice(-PAGE.posts);
  return {
    user_id: id,
    name: fighterName(world, id),
    email: "",
    occupation,
    location,
    you_can_post: isOwn,
    you_follow: follows(world, account, id),
    you_joined: isMember(world, id, account.id),
    members: members.slice(0, PAGE.members).map((member) => memberRecord(world, member)),
    posts: canRead ? page.map((post) => postRecord(world, context, account, post)) : [],
  };
}

const memberRecord = (world: World, { id, userId, at }: Member) => ({
  id,
  user_id: userId,
  name: fighterName(world, userId),
  joined_at: isoTime(at),
});

/**
 * A recording has three states: null is none, "" is one without an address yet, and a path is
 * resolved against the address of the request. `mine` depends on the account, so the result can't
 * be shared between users.
 */
function postRecord(world: World, context: RequestContext, account: Account, post: Post) {
  const { id, by, at, text, link, image, recording, reactions } = post;
  return {
    id,
    text,
    posted_at: isoTime(at),
    recording_url: recording ? new URL(recording, context.req.url).href : "",
    is_recording: recording !== null,
    link_url: link,
    image_url: URL.canParse(image) ? image : pictureUrl(context, image),
    author_name: fighterName(world, by),
    mine: by === account.id,
    reactions: [...reactions].map(([kind, given]) => ({
      kind,
      count: given.size,
      mine: given.has(account.id),
    })),
  };
}
