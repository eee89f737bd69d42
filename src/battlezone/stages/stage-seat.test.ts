/*
 * Checks that seatOf finds a tile by identity or, for the user, by its local mark: "renamed" is
 * Ana's although her identity is "room-ana".
 */
import type { VideoTile } from "../live-video/live-room.types";
import { seatOf } from "./stage-seat";

const person = (id: string, is_you: boolean) => ({ identity: `room-${id}`, is_you });
const tile = (id: string, local = false): VideoTile => ({
  id,
  local,
  mirror: local,
  track: { id: `${id} camera` } as VideoTile["track"],
});

test("the user's own picture is found by its own mark, and is mirrored", () => {
  const seat = seatOf("Ana", person("ana", true), [tile("other"), tile("renamed", true)]);
  expect(seat).toMatchObject({ isYou: true, isMirrored: true, track: { id: "renamed camera" } });
  // Ben isn't the user and "room-ana" isn't his identity, so no tile matches.
  expect(seatOf("Ben", person("ben", false), [tile("room-ana")]).track).toBeNull();
});
