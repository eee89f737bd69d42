/*
 * Renders the rails of home against a test server and reads them as a screen reader would, by
 * headings and button labels. The first test has to run first: it sees the rails before a width is
 * known, and the width it lays out stays in the module of `NotchedRail`. The later tests lay
 * nothing out and still find cards because of it.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import type { PlannedAnswer } from "../../../server/controls.types";
import { forgetAnswers } from "../../services/server-data/changes";
import { startServer } from "../../services/testing";
import { button, pass, press } from "../../ui/testing";
import { HomeContentRail } from "./HomeContentRail";
import { HomeGamesRail } from "./HomeGamesRail";
import { HomeRecentRails } from "./HomeRecentRails";
import { HomeZoneRail } from "./HomeZoneRail";

const ROOMS = "/api/v1/finds/rooms";
const BATTLES = "/api/v1/battlezone/battles/";
const FIGHTERS = "/api/v1/battlezone/fighters/";

// Answers are kept outside the components, so one test's rooms or fights would otherwise show in
// the next.
afterEach(forgetAnswers);

/**
 * The heading has no layout handler of its own; the event climbs to the nearest parent that has
 * one, which is the rail's outer view.
 */
const layOut = (title: string, width = 320) =>
  fireEvent(screen.getByRole("heading", { name: title }), "layout", {
    nativeEvent: { layout: { width } },
  });

/**
 * The labels come in the order on screen, and include the "All" button of a head as well as the
 * cards.
 */
const cards = () => screen.queryAllByRole("button").map(({ props }) => props.accessibilityLabel);

test("cards wait for the width of the very first rail", async () => {
  const onOpenPublic = jest.fn();
  const onTryGame = jest.fn();
  const { rerender, unmount } = render(<HomeGamesRail onOpenPublic={onOpenPublic} />);
  expect(cards()).toEqual([]);
  layOut("Practice zone");
  await press("High knees, Public zone");
  expect(onOpenPublic).toHaveBeenCalled();
  // No `onOpenPrivate` was given, so the private card has nowhere to lead.
  expect(button("Blink Me, Private zone")).toBeDisabled();

  rerender(<HomeGamesRail onOpenPublic={onOpenPublic} onTryGame={onTryGame} />);
  await press("Try Blink Me");
  expect(onTryGame).toHaveBeenCalledWith("blink");
  unmount();

  // A new rail shows its card at once, without a layout event, since the width outlives the
  // unmounted one.
  render(<HomeContentRail onOpenWriter={onOpenPublic} />);
  expect(cards()).toEqual(["Content writer, Write"]);
});

/**
 * The answers are planned before anything renders, as the hooks ask on mounting. `open` returns
 * `unmount`, so a test can close home and open it again with the same session.
 */
function startRooms(answers: PlannedAnswer[]) {
  const { session, controls } = startServer();
  for (const answer of answers) controls.answerNext(answer);
  const ways = { onOpenRoom: jest.fn(), onStartQuickGame: jest.fn() };
  const open = async () => {
    const { unmount } = render(<HomeRecentRails {...session} {...ways} />);
    await pass();
    return unmount;
  };
  const asked = (path: string) => controls.requests().filter((call) => call.path === path).length;
  return { open, asked };
}

test("rooms show without the finds, and finds load without the rooms", async () => {
  const { open, asked } = startRooms([
    { path: "/api/v1/finds", status: 503 },
    { path: ROOMS, status: 503 },
  ]);
  const close = await open();
  expect(cards()).toEqual([]);
  close();

  // What has failed is asked for again when home opens again, and only then.
  const closeAgain = await open();
  expect(cards()).toContain("Start a quick game");
  expect(cards()).toContain("Hampi, long weekend, 1 new");
  closeAgain();
  await open();
  // Three openings make two requests to each path: the first failed, the second was answered, and
  // the third uses what is known.
  expect([asked(ROOMS), asked("/api/v1/finds")]).toEqual([2, 2]);
});

// Each row holds a name, the planned answers, the expected title and the labels in order. Whatever
// isn't planned gets the server's usual answer.
test.each<[string, PlannedAnswer[], string, string[]]>([
  [
    "open fights, the latest first, without waiting for the fighters",
    [{ path: FIGHTERS, never: true }],
    "Battlezone",
    [
      "All Battlezone",
      "Samuel Osei vs Imran Siddiqui, High knees",
      "Priya Nair vs Sofia Lindqvist, Squats",
      "Imran Siddiqui vs Greta Holm, Lunges",
      "Sofia Lindqvist vs Asha Menon, Jumping jacks",
      "Arjun Rao vs Priya Nair, Squats",
    ],
  ],
  [
    "five other fighters when no fight can be had",
    [{ path: BATTLES, text: "<p>Back soon</p>" }],
    "Fighters",
    [
      "All Fighters",
      "Ishita Bose, 0 fights",
      "Imran Siddiqui, 1 fight",
      "Sofia Lindqvist, 16 fights",
      "Samuel Osei, 12 fights",
      "Greta Holm, 7 fights",
    ],
  ],
  [
    "no more than a head when there is nobody else",
    [
      { path: BATTLES, body: { battles: [{ id: 1, status: "ended" }] } },
      { path: FIGHTERS, body: [{ user_id: 7, is_you: true }] },
    ],
    "Fighters",
    ["All Fighters"],
  ],
])("the zone shows %s", async (_, answers, title, expected) => {
  const { session, controls } = startServer();
  for (const answer of answers) controls.answerNext(answer);
  const onOpenZoneList = jest.fn();
  render(<HomeZoneRail {...session} onOpenZoneList={onOpenZoneList} />);
  // Before the first answers there is not even a head, so "Fighters" can't flash up ahead of the
  // fights.
  expect(screen.queryByRole("heading")).toBeNull();
  await pass();
  expect(screen.getByRole("heading", { name: title })).toBeOnTheScreen();
  expect(cards()).toEqual(expected);
  // The last button leads to the list in each row: a card does so because no handler for a single
  // fight or fighter is given, and in the last row it is "All" itself.
  await press(expected.at(-1) ?? "");
  expect(onOpenZoneList).toHaveBeenCalledWith(title === "Fighters" ? "fighters" : "fights");
});
