import { act, renderHook } from "@testing-library/react-native";
import { allItems } from "../../services/http/walk-pages";
import { getRoom } from "../../services/rooms/rooms-client";
import { loseAnswer, startServer } from "../../services/testing";
import { useSaves } from "../../services/use-saves";
import { pass } from "../../ui/testing";
import { listRoomMembers } from "./room-members-client";
import { useMembers } from "./use-members";

test.each([
  ["remove", "DELETE"],
  ["make-admin", "PATCH"],
] as const)(
  "%s is done to somebody whom the room doesn't name, though the answer is lost",
  async (action, method) => {
    const { session } = startServer();
    const room = await getRoom(session, "sketch-walks");
    const everybody = await allItems((before) => listRoomMembers(session, room.id, before));
    const member = everybody.find(
      (one) => !room.members.some(({ user_id }) => user_id === one.user_id),
    );
    if (!member) throw new Error("The room names everybody");
    const open = { session, room, reload: async () => {} };
    const { result } = renderHook(() => {
      const { error, save } = useSaves();
      return { error, ...useMembers(open, save, jest.fn()) };
    });
    await pass();
    loseAnswer(method, `/members/${member.user_id}`);
    act(() => void result.current.act({ ...member, id: member.user_id }, action));
    await pass();
    expect(result.current.error).toBe("");
  },
);
