import { getCreatorPack, listCreatorPacks } from "../analyzer/analyses-client";
import { listThreads, readAvatar, readMe, readThread } from "../assistant/assistant-client";
import { listBattleChat, listBattles, loadBattle } from "../battlezone/core/clients/battles-client";
import {
  listFighters,
  listMembers,
  listWaitingRequests,
  loadCommunity,
  loadOwnRequest,
} from "../battlezone/core/clients/fighters-client";
import { loadZoneFights } from "../battlezone/core/clients/zone-fights-client";
import {
  listRecentZones,
  listRoomZones,
  listZoneChat,
  loadZone,
} from "../battlezone/core/clients/zones-client";
import { loadBookings } from "../battlezone/profile/booking/bookings-client";
import { loadPractice, loadPracticeDesk } from "../battlezone/profile/practice/practice-client";
import { listRoomMembers } from "../rooms/details/room-members-client";
import { checkUsernameAvailable, fetchMe, patchMe } from "./account/account-client";
import { fetchPulse, fetchPurse } from "./account/balance-client";
import {
  fetchUserConfig,
  fetchUserConfigVersion,
  patchUserConfig,
} from "./configuration/config-client";
import { createFind, getFind, listFinds, listRelatedFinds } from "./finds/finds-client";
import { listFriendShareFinds, listFriendShares } from "./finds/friend-shares-client";
import {
  listFriendNotices,
  listFriends,
  listRequests,
  readFriendProfile,
  searchFriends,
} from "./friends/friends-client";
import type { Session } from "./http/session";
import {
  fetchContactPersona,
  fetchPersonaWizard,
  fetchSelfPersona,
  onboardSelfPersona,
  patchContactPersona,
} from "./persona/persona-client";
import { listInterestRooms } from "./rooms/interest-rooms";
import { listRoomCollectionItems } from "./rooms/room-collections-client";
import {
  createRoomInvite,
  listRoomFriendInvites,
  peekRoomInvite,
} from "./rooms/room-invites-client";
import { listRecentRoomShares, listRoomNotices } from "./rooms/room-notices-client";
import { createRoomPost, listRoomComments, listRoomPosts } from "./rooms/room-posts-client";
import {
  discoverRooms,
  getRoom,
  listRooms,
  previewRoom,
  searchRooms,
  suggestRoom,
} from "./rooms/rooms-client";
import { fetchBrandTools, postSuggest } from "./writing/suggest-client";
import { fetchThreadMessages, fetchThreads } from "./writing/threads-client";

const session: Session = { apiBaseUrl: "https://kiru.example", deviceKey: "k" };
const server = jest.spyOn(globalThis, "fetch");
const answerNext = (text: string) => server.mockResolvedValueOnce(new Response(text));

const CALLS: [string, (session: Session) => Promise<unknown>][] = [
  ["the account", fetchMe],
  ["a changed account", (who) => patchMe(who, {})],
  ["a free name", (who) => checkUsernameAvailable(who, "x")],
  ["the purse", fetchPurse],
  ["the pulse", fetchPulse],
  ["the settings", fetchUserConfig],
  ["their version", fetchUserConfigVersion],
  ["the persona", fetchSelfPersona],
  ["a contact", (who) => fetchContactPersona(who, "x")],
  ["the questions", (who) => fetchPersonaWizard(who, "self")],
  ["finds", listFinds],
  ["a find", (who) => getFind(who, "x")],
  ["a new find", (who) => createFind(who, {})],
  ["related finds", (who) => listRelatedFinds(who, "x")],
  ["friends", listFriends],
  ["friends' requests", listRequests],
  ["friends to be", (who) => searchFriends(who, "x")],
  ["a friend", (who) => readFriendProfile(who, "x")],
  ["friends' notices", listFriendNotices],
  ["friends' shares", listFriendShares],
  ["a friend's shelf", (who) => listFriendShareFinds(who, "x")],
  ["rooms", listRooms],
  ["found rooms", (who) => searchRooms(who, "x")],
  ["open rooms", discoverRooms],
  ["a room to look at", (who) => previewRoom(who, "x")],
  ["a room", (who) => getRoom(who, "x")],
  ["a suggested room", (who) => suggestRoom(who, "x")],
  ["interest rooms", listInterestRooms],
  ["posts", (who) => listRoomPosts(who, "x")],
  ["replies", (who) => listRoomComments(who, "x")],
  ["members", (who) => listRoomMembers(who, "x")],
  ["a collection", (who) => listRoomCollectionItems(who, "x", "y")],
  ["a new invite", (who) => createRoomInvite(who, "x")],
  ["an invited room", (who) => peekRoomInvite(who, "x")],
  ["friends' invites", listRoomFriendInvites],
  ["notices", listRoomNotices],
  ["recent shares", listRecentRoomShares],
  ["suggestions", (who) => postSuggest(who, {})],
  ["brand tools", fetchBrandTools],
  ["analyses", listCreatorPacks],
  ["an analysis", (who) => getCreatorPack(who, "x")],
  ["the assistant's tasks", listThreads],
  ["a task", (who) => readThread(who, "x")],
  ["what the assistant may use", readMe],
  ["the user's picture", readAvatar],
  ["chats", fetchThreads],
  ["a chat", (who) => fetchThreadMessages(who, "x")],
  ["battles", listBattles],
  ["a battle", (who) => loadBattle(who, "x")],
  ["a battle's chat", (who) => listBattleChat(who, "x")],
  ["fighters", listFighters],
  ["waiting fighters", listWaitingRequests],
  ["recent zones", listRecentZones],
  ["the user's request", loadOwnRequest],
  ["a community", (who) => loadCommunity(who, "x")],
  ["its members", (who) => listMembers(who, "x")],
  ["a room's zones", (who) => listRoomZones(who, "x")],
  ["a zone", (who) => loadZone(who, "x")],
  ["a zone's chat", (who) => listZoneChat(who, "x")],
  ["a zone's fights", (who) => loadZoneFights(who, "x")],
  ["challenges", loadBookings],
  ["practice", loadPracticeDesk],
  ["a run of it", (who) => loadPractice(who, "x")],
];

const NO_ANSWERS = ["", "7", "soon", '{"detail":"soon"}', "<p>Back soon</p>"];

test.each(CALLS)("what is no answer never passes for %s", async (_, call) => {
  for (const answer of NO_ANSWERS) {
    answerNext(answer);
    await expect(call(session)).rejects.toMatchObject({ name: "ApiError", message: "" });
  }
});

test.each(CALLS)("for %s null is an empty list, or nothing", async (_, call) => {
  answerNext("null");
  const answer = await call(session).catch(({ message }: Error) => message);
  expect(answer === "" || JSON.stringify(answer) === "[]").toBe(true);
});

const refuseNext = (status: number, body: unknown) =>
  server.mockResolvedValueOnce(new Response(JSON.stringify(body), { status }));

test.each(CALLS)("a failure of %s speaks to people", async (_, call) => {
  refuseNext(422, { detail: [{ loc: ["body"], msg: "Too long" }, "Too odd"] });
  await expect(call(session)).rejects.toMatchObject({ message: "Too long; Too odd" });
  refuseNext(504, { message: "Endpoint request timed out" });
  await expect(call(session)).rejects.toMatchObject({ message: expect.not.stringContaining("{") });
});

/** Ids are numbers, and empty lists null or missing, as some servers write them. */
const COUNTED = {
  id: 1,
  user_id: 2,
  friendship_id: 3,
  actor_id: 4,
  share_id: 5,
  find_id: 6,
  author_id: 7,
  room_id: 8,
  cover_find_id: 9,
  category: "Food",
  save: { id: 10 },
};

test.each(CALLS)("what is counted in %s has its ids", async (_, call) => {
  answerNext(JSON.stringify({ ...COUNTED, items: [COUNTED], shelves: [COUNTED] }));
  const answer = await call(session).catch(() => null);
  expect(JSON.stringify(answer)).not.toMatch(
    /"(friendship|actor|share|find|author|room|cover_find)_id":""/,
  );
});

test.each<[string, (session: Session) => Promise<unknown>, object, object]>([
  ["friends' requests", listRequests, { incoming: null }, { incoming: [], outgoing: [] }],
  ["a task", (who) => readThread(who, "x"), { id: 1, messages: null }, { messages: [] }],
  ["finds", listFinds, { shelves: null }, { items: [], shelves: [] }],
  ["rooms", listRooms, { items: null }, { items: [], next_cursor: null }],
  ["challenges", loadBookings, { requests: null }, { requests: [], blocks: [] }],
  ["practice", loadPracticeDesk, { sessions: null }, { sessions: [] }],
  ["the persona", fetchSelfPersona, { wizard_answers: null }, {}],
  ["answers to it", (who) => onboardSelfPersona(who, {}), { wizard_answers: null }, {}],
  ["a contact", (who) => patchContactPersona(who, "x", {}), { wizard_answers: null }, {}],
  ["settings", (who) => patchUserConfig(who, {}), { data: null }, { version: 1 }],
])("empty lists of %s can be null", async (_, call, sent, read) => {
  answerNext(JSON.stringify(sent));
  expect(await call(session)).toMatchObject(read);
  answerNext("{}");
  await expect(call(session)).rejects.toMatchObject({ message: "" });
});

test("a name turns no words but its own, and one from right to left stays whole", async () => {
  const names = ["Bo\u202eyn", "שלום", "👩‍👧"];
  const people = names.map((display_name, id) => ({ user_id: id + 1, display_name }));
  for (const sent of [
    JSON.stringify(people),
    JSON.stringify(people).replace("\u202e", "\\u202E"),
  ]) {
    answerNext(sent);
    const friends = await listFriends(session);
    expect(friends.map(({ display_name }) => display_name)).toEqual(["Boyn", "שלום", "👩‍👧"]);
  }
});

/** Every field is damaged in its own way, and some entries are no records at all. */
const DAMAGED = {
  id: 1,
  user_id: 1,
  incoming: [null, { user_id: 4, display_name: null }],
  outgoing: [null],
  user: { id: 2, email: null },
  token: 6,
  name: null,
  cover_image_url: null,
  member_count: "many",
  next_cursor: 5,
  server_now: 9,
  fight: { phase: 3, clock_seconds: "soon" },
  analysis: "none",
  save: null,
  collections: [null, { id: 3, items: null }],
  messages: [null, { id: 8, body: null, suggestions: [null] }],
  suggestions: [null, { text: null }],
  steps: [null, { id: "name", options: 5 }],
};

test.each(CALLS)("a damaged answer gives %s without a hole", async (_, call) => {
  const items = [null, 5, "x", DAMAGED];
  answerNext(JSON.stringify({ ...DAMAGED, items, battles: items, requests: items, totals: items }));
  const answer = await call(session);
  // Where nothing is known, some fields say so: no picture, no date, no next page.
  const holes = JSON.stringify(answer).match(
    /\[null|null,null|"(name|display_name|title|text|email)":null/g,
  );
  expect(holes).toBeNull();
});

test("a message that only a web page answers wasn't sent", async () => {
  answerNext("<html>Back soon</html>");
  await expect(createRoomPost(session, "x", { text: "Hi" })).rejects.toMatchObject({ message: "" });
});
