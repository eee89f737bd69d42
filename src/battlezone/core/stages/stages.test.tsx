/*
 * Checks who is drawn large in a private fight, which video tile a seat is given, and what a plain
 * stage leaves out. The large person is read from the label of the only element with the role
 * `img`; the small one is a button.
 */
import { render, screen } from "@testing-library/react-native";
import { button, press } from "../../../ui/testing";
import type { VideoTile } from "../../detect/room/live-room.types";
import { SoloStage } from "./SoloStage";
import { seatOf } from "./stage-seat";
import { ZoneLiveStage } from "./ZoneLiveStage";

// A plain host element takes the place of the native video view, so the stages render without one.
jest.mock("../../../platform/live-video/live-video-view", () => ({ LiveVideoView: "LiveVideo" }));

/**
 * `identity` and `user_id` differ on purpose, so that mixing them up would show.
 */
const person = (user_id: string, is_you = false) => ({
  user_id,
  display_name: `${user_id} Stone`,
  identity: `room-${user_id}`,
  is_host: false,
  is_speaker: false,
  is_you,
});
/**
 * Only the track's id is compared, hence the cast.
 */
const tile = (id: string, local = false): VideoTile => ({
  id,
  local,
  mirror: local,
  track: { id: `${id} camera` } as VideoTile["track"],
});
const pair = { leftId: "ana", leftName: "Ana", rightId: "ben", rightName: "Ben" };

const large = () => screen.getByRole("img").props["aria-label"];

// The right side is large unless the right fighter is the user. The watcher's empty id matches
// neither person, so nobody is marked as the user and Ben stays large.
test.each([
  ["a watcher", "", "ben Stone"],
  ["the left fighter", "ana", "ben Stone"],
  ["the right fighter", "ben", "ana Stone"],
])("%s sees the other one large", (_, you, expected) => {
  const people = ["ana", "ben"].map((id) => person(id, id === you));
  render(<ZoneLiveStage people={people} tiles={[]} pair={pair} />);
  expect(large()).toBe(expected);
});

// The new pair changes the key in `ZoneLiveStage`, which throws the swap away. Neither new id is
// among the people: Cara falls back to the pair's name, and the empty name on the right to
// "Fighter".
test("a press swaps the two, and a new pair begins as the first one did", async () => {
  const people = [person("ana"), person("ben")];
  render(<ZoneLiveStage people={people} tiles={[]} pair={pair} />);
  await press("Show ana Stone full screen");
  expect(large()).toBe("ana Stone");
  const next = { ...pair, leftId: "cara", leftName: "Cara", rightId: "gone", rightName: "" };
  screen.rerender(<ZoneLiveStage people={people} tiles={[]} pair={next} />);
  expect(large()).toBe("Fighter");
  expect(button("Show Cara full screen")).toBeTruthy();
});

// No tile carries the identity `room-ana`, yet the local one is found.
test("the user's own picture is found by its own mark, and is mirrored", () => {
  const seat = seatOf("Ana", person("ana", true), [tile("other"), tile("renamed", true)]);
  expect(seat).toMatchObject({ isYou: true, isMirrored: true, track: { id: "renamed camera" } });
  expect(seatOf("Ben", person("ben"), [tile("room-ana")]).track).toBeNull();
});

// Name tags are hidden from accessibility, so without `includeHiddenElements` these queries would
// pass even if the name were drawn.
test("a plain stage shows a camera and no name", () => {
  render(<SoloStage seat={seatOf("Ana", undefined, [])} isPlain />);
  expect(large()).toBe("Camera");
  expect(screen.queryByText("Ana", { includeHiddenElements: true })).toBeNull();
  expect(screen.queryByText("A", { includeHiddenElements: true })).toBeNull();
});
