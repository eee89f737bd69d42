import { listFinds } from "../../services/finds/finds-client";
import { startServer } from "../../services/testing";
import { createOpenedRoom } from "./opened-room";
import type { RoomTools } from "./room-tools";
import { shareFinds } from "./writing";

const ROOM = "sunday-kitchen";

beforeEach(() => jest.useFakeTimers());

test("finds stand in the room as on their way, one by one as shared, and not at all once it has failed", async () => {
  const { session, controls } = startServer();
  const opened = createOpenedRoom(session, ROOM);
  await opened.loadNewPosts();
  let sharing = Promise.resolve();
  const tools: RoomTools = {
    session,
    roomId: ROOM,
    opened,
    save: async (_part, _failed, job) => {
      sharing = job().then(
        () => {},
        () => {},
      );
      return true;
    },
    complain: () => {},
    tell: () => {},
  };
  const finds = (await listFinds(session)).items.slice(0, 3);
  const seen: string[] = [];
  const look = () =>
    seen.push(`${opened.saying.said.get().length} + ${opened.sharing.get().length}`);
  opened.sharing.subscribe(look);
  controls.answerNext({ path: `/api/v1/finds/rooms/${ROOM}/posts`, method: "POST" });
  controls.answerNext({ path: `/api/v1/finds/rooms/${ROOM}/posts`, method: "POST", status: 403 });
  shareFinds(tools, finds);
  await sharing;
  expect(seen).toEqual(["0 + 3", "1 + 2", "1 + 0"]);
  expect(opened.saying.said.get().map(({ save }) => save?.id)).toEqual([finds[0]?.id]);
});
