/*
 * Checks that screens catch up with a write even when its answer never arrives, since the server
 * may have carried it out all the same. Each row pairs a hook that reduces shown data to the part
 * in question with a write that should change that part. The test mounts the hook, waits for its
 * first data, loses the answers to writes and compares what shows before and after. The hook isn't
 * told of the write; it has to learn of it through the shared server data.
 */
import { renderHook } from "@testing-library/react-native";
import { deleteCreatorPack, listCreatorPacks } from "../analyzer/analyses-client";
import { useAnalyses } from "../analyzer/use-analyses";
import { followFighter, listFighters } from "../battlezone/core/clients/fighters-client";
import { useFighterList } from "../battlezone/core/clients/use-fighter-list";
import { renameShelf } from "../curatorix/library/shelves-client";
import { useLibrary } from "../curatorix/use-library";
import { useOwnPersona } from "../personas/you/own-persona";
import { useRooms } from "../rooms/use-rooms";
import { patchMe } from "../services/account/account-client";
import { deleteFind, listFinds } from "../services/finds/finds-client";
import type { Session } from "../services/http/session";
import { createRoomPost, listRoomPosts, saveRoomPost } from "../services/rooms/room-posts-client";
import { joinPublicRoom, leaveRoom, listRooms, updateRoom } from "../services/rooms/rooms-client";
import { forgetAnswers } from "../services/server-data/changes";
import { loseAnswer, startServer } from "../services/testing";
import { pass } from "../ui/testing";

// Answers are shared between hooks, so a case would otherwise start with the lists of the one
// before it.
afterEach(forgetAnswers);

/**
 * Name and role go into one text, so that renaming, leaving and joining a room all show as a
 * difference.
 */
const useRoomNames = (session: Session) =>
  useRooms(session).items.map(({ name, role }) => `${name} ${role}`);
const useLastLines = (session: Session) => useRooms(session).items.map((room) => room.latest_line);
const useFindIds = (session: Session) => useLibrary(session).answer?.items.map(({ id }) => id);
const useShelfNames = (session: Session) =>
  useLibrary(session).answer?.shelves.map(({ category }) => category);
const useName = (session: Session) => useOwnPersona(session).answer?.display_name;
const useFollowed = (session: Session) =>
  useFighterList(session).answer?.map(({ you_follow }) => you_follow);
const useAnalysisIds = (session: Session) => useAnalyses(session).items.map(({ id }) => id);

/**
 * A row whose search finds nothing goes on with an empty id instead of throwing here.
 */
const idOf = (found?: { id: string }) => found?.id ?? "";

type Write = (who: Session) => Promise<unknown>;

test.each<[string, (who: Session) => unknown, Write]>([
  ["a shelf was renamed", useShelfNames, (who) => renameShelf(who, "Recipes", "Ferns")],
  [
    "a find was deleted",
    useFindIds,
    async (who) => deleteFind(who, idOf((await listFinds(who)).items[0])),
  ],
  [
    "a shared find was saved",
    useFindIds,
    async (who) => {
      // Looks for a post that carries a find and comes from somebody else, so that saving it can
      // add to the user's own library.
      const { items } = await listRoomPosts(who, "room-joined");
      return saveRoomPost(who, idOf(items.find(({ save, mine }) => save && !mine)));
    },
  ],
  ["a room was renamed", useRoomNames, (who) => updateRoom(who, "sketch-walks", { name: "Rain" })],
  ["a room was left", useRoomNames, (who) => leaveRoom(who, "room-joined")],
  [
    "a room was joined",
    useRoomNames,
    async (who) =>
      joinPublicRoom(who, idOf((await listRooms(who)).items.find(({ role }) => !role))),
  ],
  ["a line was written", useLastLines, (who) => createRoomPost(who, "room-joined", { text: "Hi" })],
  [
    "a fighter is followed",
    useFollowed,
    async (who) => {
      // Somebody already followed would leave the list as it was, and the user isn't taken either.
      const fighter = (await listFighters(who)).find(
        ({ you_follow, is_you }) => !you_follow && !is_you,
      );
      return followFighter(who, fighter?.user_id ?? "");
    },
  ],
  ["the user is called otherwise", useName, (who) => patchMe(who, { display_name: "Ash" })],
  [
    "an analysis was deleted",
    useAnalysisIds,
    async (who) => deleteCreatorPack(who, idOf((await listCreatorPacks(who)).items[0])),
  ],
])("what shows that %s does so though the answer is lost", async (_, useShown, write) => {
  const { session } = startServer();
  const { result } = renderHook(() => useShown(session));
  await pass();
  // Compared as text, because a refetched list is a new array even when nothing in it changed.
  const before = JSON.stringify(result.current);
  // Only methods that write lose their answers; the reads before and after have to get through, or
  // the hook could show nothing new.
  for (const method of ["POST", "PATCH", "DELETE"]) loseAnswer(method, "");
  const written = write(session);
  // The write fails while time passes, before anything below waits for it. This empty handler
  // keeps Node from reporting an unhandled rejection, and the promise still rejects for the check
  // further down.
  written.catch(() => {});
  await pass();
  // The caller is still told of the failure, although what shows has moved on.
  await expect(written).rejects.toThrow("Network request failed");
  expect(JSON.stringify(result.current)).not.toBe(before);
});
