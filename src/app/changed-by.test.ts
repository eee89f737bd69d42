import * as analyses from "../analyzer/analyses-client";
import * as assistant from "../assistant/assistant-client";
import * as battles from "../battlezone/core/clients/battles-client";
import * as fighters from "../battlezone/core/clients/fighters-client";
import * as zones from "../battlezone/core/clients/zones-client";
import * as bookings from "../battlezone/profile/booking/bookings-client";
import * as shelves from "../curatorix/library/shelves-client";
import { listChats } from "../rooms/chats/list-chats";
import * as members from "../rooms/details/room-members-client";
import * as account from "../services/account/account-client";
import { fetchPulse, fetchPurse } from "../services/account/balance-client";
import * as finds from "../services/finds/finds-client";
import * as shares from "../services/finds/friend-shares-client";
import * as friends from "../services/friends/friends-client";
import { onWritten } from "../services/http/ask";
import type { Session } from "../services/http/session";
import * as personas from "../services/persona/persona-client";
import { listInterestRooms } from "../services/rooms/interest-rooms";
import * as collections from "../services/rooms/room-collections-client";
import * as invites from "../services/rooms/room-invites-client";
import * as notices from "../services/rooms/room-notices-client";
import * as posts from "../services/rooms/room-posts-client";
import * as rooms from "../services/rooms/rooms-client";
import { changedBy } from "../services/server-data/changed-by";
import { startServer } from "../services/testing";
import { postSuggest } from "../services/writing/suggest-client";
import * as threads from "../services/writing/threads-client";

const OWNED = "sketch-walks";
const JOINED = "room-joined";

/** What the app keeps of the server's answers, by topic. Whatever is asked for every few seconds needs no mark. */
const KEPT: Record<string, (who: Session) => Promise<unknown>[]> = {
  account: (who) => [account.fetchMe(who)],
  "own persona": (who) => [personas.fetchSelfPersona(who)],
  contact: (who) => [personas.fetchContactPersona(who, "diya")],
  "captured chats": (who) => [threads.fetchThreads(who)],
  "chat messages": (who) => [threads.fetchThreadMessages(who, "diya")],
  purse: (who) => [fetchPurse(who)],
  pulse: (who) => [fetchPulse(who)],
  library: (who) => [finds.listFinds(who), finds.listFinds(who, { category: "Recipes" })],
  find: (who) => findIds.map((id) => finds.getFind(who, id)),
  "friend shares": (who) => [shares.listFriendShares(who)],
  friends: (who) => [friends.listFriends(who)],
  "friend requests": (who) => [friends.listRequests(who)],
  "people search": (who) => ["omar", "diya", "meher"].map((q) => friends.searchFriends(who, q)),
  notices: (who) => [
    notices.listRoomNotices(who),
    friends.listFriendNotices(who),
    invites.listRoomFriendInvites(who),
  ],
  room: (who) => [OWNED, JOINED].map((id) => rooms.getRoom(who, id)),
  rooms: (who) => [rooms.listRooms(who)],
  "room chats": (who) => [listChats(who)],
  "room members": (who) => [OWNED, JOINED].map((id) => members.listRoomMembers(who, id)),
  "room collection": (who) =>
    collectionIds.map((id) => collections.listRoomCollectionItems(who, OWNED, id)),
  analyses: (who) => [analyses.listCreatorPacks(who)],
  assistant: (who) => [assistant.listThreads(who)],
  fighters: (who) => [fighters.listFighters(who)],
  "own fighter request": (who) => [fighters.loadOwnRequest(who)],
  battles: (who) => [battles.listBattles(who)],
  bookings: (who) => [bookings.loadBookings(who)],
  zones: (who) => [zones.listRoomZones(who, "quiz-night")],
};

let findIds: string[] = [];
let time = 0;
let collectionIds: string[] = [];

const idOf = (found?: { id: string }) => found?.id ?? "";
const aPost = async (who: Session, wanted: "mine" | "theirs" | "shows") =>
  idOf(
    (await posts.listRoomPosts(who, OWNED)).items.find(({ mine, save }) =>
      wanted === "shows" ? save && !mine : mine === (wanted === "mine"),
    ),
  );
const aZone = async (who: Session) => idOf((await zones.listRoomZones(who, "quiz-night"))[0]);
const SHELF = "Recipes";

/** Every call that writes, by the name of its function. */
const DEEDS: Record<string, (who: Session) => Promise<unknown>> = {
  patchMe: (who) => account.patchMe(who, { display_name: "Ash", bio: "Ferns" }),
  patchSelfPersona: (who) => personas.patchSelfPersona(who, { rewrite_styles: ["dry"] }),
  onboardSelfPersona: (who) => personas.onboardSelfPersona(who, { name: "Ash", warmth: "dry" }),
  onboardSelfPersonaFromTranscript: (who) =>
    personas.onboardSelfPersonaFromTranscript(who, "[You] I say little, and mean it."),
  patchContactPersona: (who) =>
    personas.patchContactPersona(who, "diya", { contact_name: "Didi", instructions: "Tea" }),
  deleteContactPersona: (who) => personas.deleteContactPersona(who, "diya"),
  onboardContactPersona: (who) => personas.onboardContactPersona(who, "diya", { goal: "Tea" }),
  patchThread: (who) => threads.patchThread(who, "diya", { title: "Didi" }),

  createFind: (who) => finds.createFind(who, { text: "Ferns" }),
  updateFindNote: (who) => finds.updateFindNote(who, findIds[3] ?? "", "For Diya"),
  updateFindTags: (who) => finds.updateFindTags(who, findIds[3] ?? "", ["ferns"]),
  deleteFind: (who) => finds.deleteFind(who, findIds[3] ?? ""),
  keepFind: async (who) => {
    const shown = (await posts.listRoomPosts(who, OWNED)).items.find(
      ({ save, mine }) => save && !mine,
    );
    return finds.keepFind(who, idOf(shown?.save ?? undefined));
  },
  moveFind: (who) => finds.moveFind(who, findIds[3] ?? "", "Ferns"),
  cloneFind: (who) => finds.cloneFind(who, findIds[3] ?? "", "Ferns"),
  publishFind: (who) => finds.publishFind(who, findIds[3] ?? ""),
  unpublishFind: (who) => finds.unpublishFind(who, findIds[3] ?? ""),
  createShelf: (who) => shelves.createShelf(who, "Ferns"),
  renameShelf: (who) => shelves.renameShelf(who, SHELF, "Ferns"),
  deleteShelf: (who) => shelves.deleteShelf(who, SHELF),
  setShelfFriendVisibility: (who) => shelves.setShelfFriendVisibility(who, SHELF, true),
  createFriendShare: (who) =>
    shares.createFriendShare(who, { user_id: "zoya", find_id: findIds[3] ?? "" }),
  keepFriendShare: (who) => shares.keepFriendShare(who, "share-1"),
  declineFriendShare: (who) => shares.declineFriendShare(who, "share-1"),

  sendFriendRequest: (who) => friends.sendFriendRequest(who, { user_id: "omar", note: "" }),
  acceptFriendRequest: (who) => friends.acceptFriendRequest(who, "meher-asha"),
  declineFriendRequest: (who) => friends.declineFriendRequest(who, "meher-asha"),
  removeFriend: (who) => friends.removeFriend(who, "diya"),

  createRoom: (who) => rooms.createRoom(who, { name: "Ferns", description: "", collections: [] }),
  updateRoom: (who) => rooms.updateRoom(who, OWNED, { name: "Ferns" }),
  deleteRoom: (who) => rooms.deleteRoom(who, OWNED),
  joinPublicRoom: async (who) =>
    rooms.joinPublicRoom(who, idOf((await listInterestRooms(who)).find(({ role }) => !role))),
  leaveRoom: (who) => rooms.leaveRoom(who, JOINED),
  muteRoom: (who) => rooms.muteRoom(who, OWNED, true),
  transferRoom: (who) => rooms.transferRoom(who, OWNED, "yuki"),
  setRoomMemberRole: (who) => members.setRoomMemberRole(who, OWNED, "yuki", "member"),
  removeRoomMember: (who) => members.removeRoomMember(who, OWNED, "yuki"),
  unbanRoomMember: (who) => members.unbanRoomMember(who, OWNED, "yuki"),
  addRoomCollection: (who) =>
    collections.addRoomCollection(who, OWNED, {
      source_shelf: SHELF,
      source_topic: "",
      find_ids: [],
    }),
  updateRoomCollection: (who) =>
    collections.updateRoomCollection(who, OWNED, collectionIds[0] ?? "", "Ferns"),
  removeRoomCollection: (who) =>
    collections.removeRoomCollection(who, OWNED, collectionIds[0] ?? ""),
  removeRoomItem: async (who) => {
    const [collection = ""] = collectionIds;
    const { items } = await collections.listRoomCollectionItems(who, OWNED, collection);
    return collections.removeRoomItem(who, OWNED, collection, idOf(items[0]));
  },
  acceptRoomFriendInvite: async (who) =>
    invites.acceptRoomFriendInvite(who, idOf((await invites.listRoomFriendInvites(who))[0])),
  declineRoomFriendInvite: async (who) =>
    invites.declineRoomFriendInvite(who, idOf((await invites.listRoomFriendInvites(who))[0])),
  revokeRoomInvite: async (who) => {
    await invites.createRoomInvite(who, OWNED);
    return invites.revokeRoomInvite(who, OWNED, idOf((await rooms.getRoom(who, OWNED)).invites[0]));
  },
  createRoomInvite: (who) => invites.createRoomInvite(who, OWNED),
  inviteFriendToRoom: (who) => invites.inviteFriendToRoom(who, OWNED, "zoya"),
  createRoomPost: (who) => posts.createRoomPost(who, OWNED, { text: "Hi" }),
  shareFind: (who) => posts.createRoomPost(who, OWNED, { find_id: findIds[3] ?? "" }),
  deleteRoomPost: async (who) => posts.deleteRoomPost(who, await aPost(who, "mine")),
  likeRoomPost: async (who) => posts.likeRoomPost(who, await aPost(who, "mine")),
  unlikeRoomPost: (who) => posts.unlikeRoomPost(who, "sketch-walks-8"),
  saveRoomPost: async (who) => posts.saveRoomPost(who, await aPost(who, "shows")),
  createRoomComment: async (who) => posts.createRoomComment(who, await aPost(who, "theirs"), "Hi"),
  reportRoomTarget: async (who) => posts.reportRoomTarget(who, "post", await aPost(who, "theirs")),
  blockRoomUser: (who) => posts.blockRoomUser(who, "yuki"),

  createCreatorPack: (who) =>
    analyses.createCreatorPack(who, { url: "https://tea.example", notes: "" }),
  regenerateCreatorPack: async (who) =>
    analyses.regenerateCreatorPack(who, idOf((await analyses.listCreatorPacks(who)).items[1]), ""),
  postSuggest: (who) => postSuggest(who, { draft: "See you", mode: "rewrite" }),
  deleteCreatorPack: async (who) =>
    analyses.deleteCreatorPack(who, idOf((await analyses.listCreatorPacks(who)).items[1])),
  cancelCreatorPack: async (who) =>
    analyses.cancelCreatorPack(who, idOf((await analyses.listCreatorPacks(who)).items[0])),

  followFighter: (who) => fighters.followFighter(who, "amara"),
  unfollowFighter: (who) => fighters.unfollowFighter(who, "priya"),
  joinCommunity: (who) => fighters.joinCommunity(who, "priya"),
  leaveCommunity: (who) => fighters.leaveCommunity(who, "priya"),
  sendFighterRequest: (who) =>
    fighters.sendFighterRequest(who, {
      name: "Ash",
      email: "a@b.example",
      occupation: "",
      description: "",
    }),
  postToCommunity: (who) =>
    fighters.postToCommunity(who, "asha", { text: "Hi", link_url: "", image_url: "" }),
  postChallenge: (who) =>
    bookings.postChallenge(who, {
      opponent_id: "priya",
      starts_at: new Date(time + 9e7).toISOString(),
      length_minutes: 2,
      fight_type: "squat",
      instant: false,
    }),
  withdrawChallenge: async (who) => {
    await DEEDS.postChallenge?.(who);
    const { requests } = await bookings.loadBookings(who);
    const own = requests.find(({ opponent_id }) => opponent_id === "priya");
    return bookings.withdrawChallenge(who, idOf(own));
  },
  pickTime: async (who) => {
    const { requests } = await bookings.loadBookings(who);
    const { proposals = [] } = requests.find(({ id }) => id === "asha-to-samuel") ?? {};
    return bookings.pickTime(who, "asha-to-samuel", proposals[1] ?? "");
  },
  acceptChallenge: (who) => bookings.acceptChallenge(who, "priya-to-asha"),
  declineChallenge: (who) => bookings.declineChallenge(who, "priya-to-asha"),
  counterChallenge: (who) =>
    bookings.counterChallenge(who, "priya-to-asha", [new Date(time + 2e8).toISOString()]),
  rejectBooking: (who) => bookings.rejectBooking(who, "sofia-to-asha"),
  rejectBattle: (who) => battles.rejectBattle(who, "sofia-asha"),
  joinBattle: (who) => battles.joinBattle(who, "arjun-priya"),
  raise: async (who) => {
    await fighters.followFighter(who, "priya");
    return battles.raise(who, "arjun-priya", "priya", 1);
  },
  createZone: (who) => zones.createZone(who, "quiz-night", "Ferns"),
  joinZone: async (who) => zones.joinZone(who, await aZone(who)),
};

/** Those that need no line, by what shows their change. */
const SHOWN_OTHERWISE = {
  "a fight or a zone, read again and again": [
    ...["addRep", "battleToken", "makeHost", "makeSpeaker", "reportBattle", "reportCheck"],
    ...["sendBattleChat", "leaveBattle", "handHost", "leaveZone", "reportZone", "sendZoneChat"],
    ...["setSpeaker", "zoneToken"],
  ],
  "the assistant's own conversation": [
    ...["openThread", "sendMessage", "sendStagedMail", "confirmStagedEvent", "acceptClone"],
    ...["setBudget", "watchBudget", "setSms", "setCalendar", "syncCalendar", "syncLedger"],
    ...["saveAvatar"],
  ],
  "the page that did it": [
    ...["readFriendNotices", "readRoomNotices", "reactToPost", "deleteRoomComment"],
    ...["suggestRoom", "verifyLift", "enrichFind"],
  ],
  "another session": ["deleteAccount", "exchangeFirebaseToken", "revokeDeviceKey"],
  "nothing, or the room that it opens": ["registerRoomPushToken", "acceptRoomInvite"],
};

const CLIENTS = [
  ...[account, analyses, assistant, battles, bookings, collections, fighters, finds, friends],
  ...[invites, members, notices, personas, posts, rooms, shares, shelves, threads, zones],
];

test("every call that writes is looked at", () => {
  const writes = (call: unknown) => /"(POST|PATCH|DELETE)"|\bchange\(/.test(String(call));
  const names = CLIENTS.flatMap((client) =>
    Object.entries(client).flatMap(([name, call]) => (writes(call) ? name : [])),
  );
  const known = [...Object.keys(DEEDS), ...Object.values(SHOWN_OTHERWISE).flat()];
  expect(names.length).toBeGreaterThan(90);
  expect(names.filter((name) => !known.includes(name))).toEqual([]);
});

test.each(Object.entries(DEEDS))("what %s changes is loaded anew", async (_, write) => {
  const { session, controls } = startServer();
  // What goes on by itself is no change.
  controls.holdTime(true);
  time = controls.now();
  findIds = (await finds.listFinds(session)).items.map(({ id }) => id);
  collectionIds = (await rooms.getRoom(session, OWNED)).collections.map(({ id }) => id);
  const look = async () => {
    const told: Record<string, string> = {};
    for (const [topic, ask] of Object.entries(KEPT)) {
      const answers = ask(session).map((asked) => asked.catch(String));
      told[topic] = JSON.stringify(await Promise.all(answers));
    }
    return told;
  };
  const before = await look();
  const marked: string[] = [];
  const stop = onWritten(({ address }) => marked.push(...changedBy(address)));
  await write(session);
  stop();
  const after = await look();
  const changed = Object.keys(KEPT).filter((topic) => before[topic] !== after[topic]);
  expect(changed.filter((topic) => !marked.includes(topic))).toEqual([]);
});
