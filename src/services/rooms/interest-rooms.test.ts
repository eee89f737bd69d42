import { loseAnswer, startServer } from "../testing";
import {
  hasCompletedInterestRooms,
  interestRoomsCompleted,
  isInterestRoomMember,
  joinPublicRooms,
  listInterestRooms,
} from "./interest-rooms";
import type { RoomListItem } from "./room-records";

const ROOMS = "/api/v1/finds/rooms";
const roomsOf = (...roles: string[]) => roles.map((role) => ({ id: "r", role }) as RoomListItem);

test.each([
  [["owner", "admin", "member"], 3, true],
  [["owner", "", "admin", "", ""], 3, false],
  [["owner", "admin", "Member"], 3, false],
  [["member"], 1, true],
  [["member", "owner"], 3, true],
  [["member", ""], 3, false],
  [[], 3, false],
  [[""], 0, false],
])("the roles %j, of which %i are needed: %p", (roles, minimum, completed) => {
  expect(interestRoomsCompleted(roomsOf(...roles), minimum)).toBe(completed);
});

test.each([
  [roomsOf("member"), 1],
  [{ items: roomsOf("member") }, 1],
])("the catalog %j has %i rooms", async (body, count) => {
  const { session, controls } = startServer();
  controls.answerNext({ path: `${ROOMS}/catalog?kind=interest`, body });
  expect(await listInterestRooms(session)).toHaveLength(count);
});

test("a failed catalog leaves open whether enough rooms are joined", async () => {
  const { session, controls } = startServer();
  controls.answerNext({ path: `${ROOMS}/catalog`, status: 503 });
  await expect(hasCompletedInterestRooms(session)).rejects.toMatchObject({
    status: 503,
  });
});

test("all joins start at once, and a failure is told of its room alone", async () => {
  const { session, controls } = startServer("leo@kiru.example");
  controls.answerNext({
    path: `${ROOMS}/night-sky/join`,
    status: 403,
    body: { detail: "Room is full" },
  });
  loseAnswer("POST", `${ROOMS}/photography/join`);
  const failures = await joinPublicRooms(session, ["photography", "night-sky", "film-series"]);
  expect([...failures]).toEqual([["night-sky", expect.objectContaining({ status: 403 })]]);
  expect(controls.requests().slice(0, 3)).toMatchObject(Array(3).fill({ method: "POST" }));
  const joined = (await listInterestRooms(session)).filter(isInterestRoomMember);
  expect(joined.map(({ id }) => id).sort()).toEqual(["film-series", "photography"]);
});
