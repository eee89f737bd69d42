/*
 * Tests the rooms through the same paths that the app calls, with several phones signed in to one
 * world. Each test starts a world of its own, so what one changes can't reach another, while all
 * of them lean on the seeded rooms, their members and their counts. Time moves on through the
 * controls where expiry, visits or answers depend on it. A few tests read a world directly, to
 * check the seeds themselves.
 */
import { accountsOf } from "../accounts";
import { DAY, MINUTE, SECOND } from "../clock";
import { findAnywhere } from "../finds/library";
import { type Phone, startWithPhones } from "../testing-phones";
import { createWorld } from "../world";
import { roomsOf } from "./rooms";

/**
 * The fields of several kinds of record in one type: a given answer fills only some of them.
 */
interface Sent {
  id: string;
  user_id: string;
  role: string;
  body: string;
  author_id: string;
  unseen_count: number;
}

const ROOMS_PATH = "/api/v1/finds/rooms";
const KITCHEN = `${ROOMS_PATH}/sunday-kitchen`;
const WALKS = `${ROOMS_PATH}/sketch-walks`;
const HAMPI = `${ROOMS_PATH}/room-joined`;

/**
 * Follows the cursor from page to page until it is null. The first round has an empty cursor,
 * which leaves the query out altogether.
 */
async function allPages(phone: Phone, path: string): Promise<Sent[]> {
  const seen: Sent[] = [];
  for (let before: string | null = ""; before !== null; ) {
    const { body } = await phone("GET", `${path}${before && `?before=${before}`}`);
    seen.push(...body.items);
    before = body.next_cursor;
  }
  // An id that came twice would mean that two pages overlap.
  expect(new Set(seen.map(({ id }) => id)).size).toBe(seen.length);
  return seen;
}

test("what people say in the rooms reads as words; a record is a recording that can be played", async () => {
  const { asha } = startWithPhones();
  // A second world, only to read the texts from. The replays are then asked of the phones' world,
  // which works because both grow from the same seeds.
  const posts = roomsOf(createWorld(Date.now, 0)).flatMap((room) => room.posts);
  const said = posts.flatMap((post) => [post, ...post.comments]).map(({ text }) => text);
  // A text that opens with a bracket or a brace has to be JSON; if it isn't, the parsing throws
  // and the test fails.
  const records = said.filter((text) => /^\s*[[{]/.test(text)).map((text) => JSON.parse(text));
  // Without a single record the loop below would check nothing and still pass.
  expect(records).not.toEqual([]);
  for (const { kind, zone_id } of records) {
    expect(kind).toBe("zone-recording");
    expect((await asha("GET", `/api/v1/battlezone/zones/${zone_id}/replay/`)).status).toBe(200);
  }
});

test("the account's rooms stand before those that it could join", async () => {
  const { asha, leo } = startWithPhones();
  const isJoined = (await allPages(asha, ROOMS_PATH)).map(({ role }) => role !== "");
  expect(isJoined.length).toBeGreaterThan(12);
  // Booleans sort as the words "false" and "true", so reversing puts every true first: [true,
  // false, true] would become [true, true, false] and fail.
  expect(isJoined).toEqual([...isJoined].sort().reverse());
  expect((await allPages(leo, ROOMS_PATH)).every(({ role }) => role === "")).toBe(true);

  const interests = (await leo("GET", `${ROOMS_PATH}/catalog?kind=interest`)).body;
  expect(interests.length).toBeGreaterThanOrEqual(8);
});

test("the first rooms hold nobody and nothing that isn't there", () => {
  const world = createWorld(Date.now, 0);
  const people = accountsOf(world);
  for (const { id, members, posts, collections } of roomsOf(world)) {
    const names = [
      ...members.map(({ user_id }) => user_id),
      ...posts.map((post) => post.author_id),
    ];
    const finds = [...posts, ...collections.flatMap(({ items }) => items)];
    // Posts and collection items both have a find_id, so one check serves both. Posts that are
    // only text name no find and are passed over.
    const missing = [
      ...names.filter((name) => !people.has(name)),
      ...finds.filter(({ find_id }) => find_id && !findAnywhere(world, find_id)),
    ];
    // The id stands on both sides so that a failure tells which room it is.
    expect([id, missing]).toEqual([id, []]);
  }
});

// The last column lists the roles that succeed, in the order in which the loop tries them; another
// order would fail. An empty one means that even the owner is refused, as with a blank name.
// Leaving works for somebody who was never in, but not for the owner.
describe("what one may do in a room follows from one's role", () => {
  test.each([
    ["GET", "", undefined, "owner admin member"],
    ["GET", "/preview", undefined, "owner admin member stranger"],
    ["GET", "/posts", undefined, "owner admin member"],
    ["POST", "/posts", { text: "Hello" }, "owner admin member"],
    ["POST", "/invites", undefined, "owner admin member"],
    ["POST", "/mute", { muted: true }, "owner admin member"],
    ["POST", "/leave", undefined, "admin member stranger"],
    ["DELETE", "/members/greta", undefined, "owner admin"],
    ["DELETE", "/members/asha", undefined, ""],
    ["PATCH", "", { name: "Sketch runs" }, "owner"],
    ["PATCH", "", { name: " " }, ""],
    ["PATCH", "/members/greta", { role: "admin" }, "owner"],
    ["PATCH", "/members/greta", { role: "owner" }, ""],
    ["POST", "/transfer", { user_id: "greta" }, "owner"],
    ["PATCH", "/collections/sketch-walks-collection-1", { name: "Pens" }, "owner"],
    ["DELETE", "", undefined, "owner"],
  ] as const)("%s %s %j: %s", async (method, path, body, allowed) => {
    const able: string[] = [];
    for (const role of ["owner", "admin", "member", "stranger"]) {
      // A fresh world for each role, or the owner's deleting the room would spoil the tries that
      // follow.
      const { asha, zoya, leo } = startWithPhones();
      // The room has its owner in asha, and leo stays outside. The phone of zoya plays both roles
      // between: she joins as a member, and for admin the owner then raises her.
      if (role === "admin" || role === "member") await zoya("POST", `${WALKS}/join`);
      if (role === "admin") await asha("PATCH", `${WALKS}/members/zoya`, { role });
      const phone = role === "owner" ? asha : role === "stranger" ? leo : zoya;
      const answer = await phone(method, `${WALKS}${path}`, body);
      // A refusal also has to explain itself in a sentence that ends with a full stop.
      if (answer.status < 300) able.push(role);
      else expect(answer.body.detail).toMatch(/\.$/);
    }
    expect(able.join(" ")).toBe(allowed);
  });
});

test("an invite lets anybody in until it expires or is taken back", async () => {
  const { asha, leo, controls } = startWithPhones();
  const token = async () => (await asha("POST", `${HAMPI}/invites`)).body.token;
  const peek = (invite: string) => leo("GET", `${ROOMS_PATH}/invites/${invite}`);
  expect((await leo("POST", `${HAMPI}/join`)).body.detail).toMatch(/private/);

  const good = await token();
  expect(good).toMatch(/^kiru-\d{14}-\w+$/);
  // The token is found in capitals too, and looking at an invite doesn't join: the role is still
  // empty.
  expect((await peek(good.toUpperCase())).body).toMatchObject({ id: "room-joined", role: "" });
  // Accepting twice must not add a second member. The room starts with an owner and six members,
  // so leo makes it 8 both times.
  for (let press = 0; press < 2; press++) {
    const accepted = await leo("POST", `${ROOMS_PATH}/invites/${good}/accept`);
    expect(accepted.body).toMatchObject({ id: "room-joined", role: "member", member_count: 8 });
  }

  // Eight days are past the invite's life. It is then called expired, while a token that was never
  // given out is a plain 404.
  controls.advanceTime(8 * DAY);
  expect((await peek(good)).body.detail).toMatch(/expired/);
  expect((await peek("kiru-20260101000000-x")).status).toBe(404);

  const { token: walk } = (await asha("POST", `${WALKS}/invites`)).body;
  // Taking back goes by the invite's id, which the room's detail lists.
  const { invites } = (await asha("GET", WALKS)).body;
  await asha("DELETE", `${WALKS}/invites/${invites[0].id}`);
  // An invite taken back is still known, and the answer says what became of it.
  expect((await peek(walk)).body.detail).toMatch(/taken back/);
});

test("somebody who was removed can't come back until that is taken back", async () => {
  const { asha, leo } = startWithPhones();
  const { user } = (await leo("GET", "/api/v1/me")).body;
  const join = async () => (await leo("POST", `${WALKS}/join`)).status;
  expect(await join()).toBe(200);
  await asha("DELETE", `${WALKS}/members/${user.id}`);
  // Being removed bars even a public room, which anybody else may join without an invite.
  expect(await join()).toBe(403);
  await asha("DELETE", `${WALKS}/bans/${user.id}`);
  expect(await join()).toBe(200);
});

test("who runs a room can ask somebody back who was removed", async () => {
  const { asha, zoya } = startWithPhones();
  await zoya("POST", `${WALKS}/join`);
  await asha("POST", `${WALKS}/friend-invites`, { user_id: "zoya" });
  await asha("DELETE", `${WALKS}/members/zoya`);
  const invites = async (): Promise<{ id: string; room_id: string }[]> =>
    (await zoya("GET", `${ROOMS_PATH}/friend-invites`)).body;
  const toWalks = async () => (await invites()).find(({ room_id }) => room_id === "sketch-walks");
  // The invite sent before the removal no longer counts; otherwise she could use it to come
  // straight back.
  expect(await toWalks()).toBeUndefined();
  // Asking her again is enough by itself: nobody lifts the ban in a separate step.
  await asha("POST", `${WALKS}/friend-invites`, { user_id: "zoya" });
  const accepted = await zoya(
    "POST",
    `${ROOMS_PATH}/friend-invites/${(await toWalks())?.id}/accept`,
  );
  expect(accepted.status).toBe(200);
});

test("members come page by page, from any of them on", async () => {
  const { asha } = startWithPhones();
  const { members, member_count } = (await asha("GET", WALKS)).body;
  expect(members.length).toBeLessThan(member_count);
  // The last member shown is the cursor. Of 22 members the detail holds 20, so the next page has 2
  // and its cursor is null.
  const before = members.at(-1).user_id;
  const { items, next_cursor } = (await asha("GET", `${WALKS}/members?before=${before}`)).body;
  expect([members.length + items.length, next_cursor]).toEqual([member_count, null]);
});

test("a room handed over has a new owner, and the old one runs it along", async () => {
  const { asha } = startWithPhones();
  const room = (await asha("POST", `${WALKS}/transfer`, { user_id: "yuki" })).body;
  expect(room).toMatchObject({ role: "admin", owner_name: "Yuki Tanaka" });
});

describe("a new post", () => {
  test("is new to the others until they look, not when a preview reads it", async () => {
    const { asha, zoya, controls } = startWithPhones();
    const unseen = async () => {
      const rooms = (await asha("GET", `${ROOMS_PATH}/search?q=sunday kitchen`)).body;
      return rooms[0].unseen_count;
    };
    // Opening the room sets the time up to which everything counts as seen.
    await asha("GET", KITCHEN);
    controls.advanceTime(10 * SECOND);
    await zoya("POST", `${KITCHEN}/posts`, { text: "Toast!" });
    expect(await unseen()).toBe(1);
    // Only ten seconds after that visit, within its minute, so this reading counts as a look and
    // clears the count.
    await asha("GET", `${KITCHEN}/posts`);
    expect(await unseen()).toBe(0);

    // Five minutes later the visit is over, and a single reading of the posts looks like a
    // preview: the post stays unseen.
    controls.advanceTime(5 * MINUTE);
    await zoya("POST", `${KITCHEN}/posts`, { text: "More toast!" });
    await asha("GET", `${KITCHEN}/posts`);
    expect(await unseen()).toBe(1);
    const notices = (await asha("GET", `${ROOMS_PATH}/notices`)).body;
    const notice = { room_id: "sunday-kitchen", kind: "post", read: false };
    expect(notices).toContainEqual(expect.objectContaining(notice));

    // A thread that stays open is read again and again, which no preview is.
    await asha("GET", `${WALKS}/posts`);
    // The look into another room just before cleared the list of recent readings, so these two are
    // the first and second. It takes three within ten seconds, and the post is still unseen.
    await asha("GET", `${KITCHEN}/posts`);
    await asha("GET", `${KITCHEN}/posts`);
    expect(await unseen()).toBe(1);
    // The third reading in a row tells an open thread from a preview.
    await asha("GET", `${KITCHEN}/posts`);
    expect(await unseen()).toBe(0);
  });

  test("is liked once and unliked once by each", async () => {
    const { asha } = startWithPhones();
    const path = `${ROOMS_PATH}/posts/sunday-kitchen-6/like`;
    const answers = [];
    for (const method of ["POST", "POST", "DELETE", "DELETE"]) {
      answers.push((await asha(method, path)).body.like_count);
    }
    // The post starts with one like from the seeds. The first like makes it 2 and the second
    // changes nothing; then the same goes for 1.
    expect(answers).toEqual([2, 2, 1, 1]);
  });

  test("gets an answer from somebody in the room", async () => {
    const { asha, controls } = startWithPhones();
    const { id } = (await asha("POST", `${KITCHEN}/posts`, { text: "Beans on toast" })).body;
    // The answer comes some time after the post, so the clock has to move before it can be read.
    controls.advanceTime(10 * SECOND);
    const { items } = (await asha("GET", `${ROOMS_PATH}/posts/${id}/comments`)).body;
    expect(items).toMatchObject([{ mine: false, body: expect.stringMatching(/./) }]);
  });
});

// A report hides one post, found by its id, while a block hides all posts of an author. The last
// column names the field to look in.
test.each([
  ["reports", { target_kind: "post", target_id: "room-joined-34" }, "room-joined-34", "id"],
  ["blocks", { user_id: "diya" }, "diya", "author_id"],
] as const)(
  "what was hidden by %s stays away, for that reader only",
  async (path, body, gone, field) => {
    const { asha, zoya } = startWithPhones();
    // The room is private, so zoya needs the token to get in and serve as the reader for whom
    // nothing is hidden.
    const { token } = (await asha("POST", `${HAMPI}/invites`)).body;
    await zoya("POST", `${ROOMS_PATH}/invites/${token}/accept`);
    // Reads all pages, so that a post can't seem hidden just because it lies on a later one.
    const shown = async (phone: Phone) =>
      (await allPages(phone, `${HAMPI}/posts`)).map((post) => post[field]);

    expect(await shown(asha)).toContain(gone);
    expect((await asha("POST", `${ROOMS_PATH}/${path}`, body)).status).toBe(204);
    expect(await shown(asha)).not.toContain(gone);
    expect(await shown(zoya)).toContain(gone);
  },
);

test("a room made from finds holds them by theme, for all who join", async () => {
  const { asha, zoya } = startWithPhones();
  const { find_ids } = (await asha("POST", `${ROOMS_PATH}/suggest`, { tag: "#ferns" })).body;
  // Three cases: a topic with finds of her own, a shelf with a find that isn't hers, and a shelf
  // without finds. The topic names the collection where there is one; otherwise the shelf does, if
  // its name isn't a private one.
  const collections = [
    { source_shelf: "The fern book", source_topic: "Ferns", find_ids },
    { source_shelf: "How-to", source_topic: "", find_ids: ["not-hers"] },
    { source_shelf: "The fern book", source_topic: "", find_ids: [] },
  ];
  const room = (await asha("POST", ROOMS_PATH, { name: " Ferns ", description: "", collections }))
    .body;
  expect(room).toMatchObject({
    name: "Ferns",
    role: "owner",
    collections: [
      // What she calls her own shelf is hers.
      { name: "Ferns", source_shelf: "Other", item_count: find_ids.length },
      { name: "How-to", item_count: 0 },
      { name: "Other", source_shelf: "Other", item_count: 0 },
    ],
  });
  expect(room.cover_image_url).toMatch(/plant/);

  await asha("POST", `${ROOMS_PATH}/${room.id}/friend-invites`, { user_id: "zoya" });
  const invites = (await zoya("GET", `${ROOMS_PATH}/friend-invites`)).body;
  expect(invites[0]).toMatchObject({ room_id: room.id, inviter_name: "Asha Menon" });
  await zoya("POST", `${ROOMS_PATH}/friend-invites/${invites[0].id}/accept`);
  const path = `${ROOMS_PATH}/${room.id}/collections/${room.collections[0].id}/items`;
  const [item] = (await zoya("GET", path)).body.items;
  // Somebody who joined can keep a find from the room, and the copy is then her own.
  expect((await zoya("POST", `/api/v1/finds/${item.find_id}/keep`)).body).toMatchObject({
    mine: true,
    title: item.title,
  });
});

test("a deleted account takes its rooms and messages along", async () => {
  const { asha, zoya } = startWithPhones();
  const { id } = (await asha("POST", `${KITCHEN}/posts`, { text: "Toast!" })).body;
  const newest = async () => (await zoya("GET", `${KITCHEN}/posts`)).body.items[0].id;
  // Makes sure that the post really is the newest before the account goes; otherwise the check
  // after it would prove nothing.
  expect(await newest()).toBe(id);
  await asha("DELETE", "/api/v1/me");
  expect(await newest()).not.toBe(id);
  // She owned this room, so it goes with her. The kitchen belongs to somebody else and loses only
  // her messages.
  expect((await zoya("GET", `${WALKS}/preview`)).status).toBe(404);
});
