/*
 * Renders the door against a fake server and checks what a user would see, which callbacks fire
 * and what is asked of the server. Answers are queued with answerNext for a path before the page
 * needs them, and the server's record of requests tells afterwards how often something was loaded.
 * The page's own callbacks are mocks, so opening something or refreshing the collections shows up
 * as a call.
 */
import { render, screen } from "@testing-library/react-native";
import { startServer } from "../../services/testing";
import { pass, press, pull } from "../../ui/testing";
import { CuratorixDoor } from "./CuratorixDoor";

const ANALYSES = "/api/v1/analyzer";

const page = () => ({
  collections: [{ category: "Places", count: 7, fresh: 0 }],
  onPullRefresh: jest.fn(async () => {}),
  onBack: jest.fn(),
  onOpenAnalysis: jest.fn(),
  onOpenCollections: jest.fn(),
  onOpenCollection: jest.fn(),
});
/**
 * Twelve are more than a rail takes: of a0 to a11, only a0 to a7 get a card, so "Clip 7" is the
 * last that can be pressed.
 */
const items = Array.from({ length: 12 }, (_, i) => ({ id: `a${i}`, title: `Clip ${i}` }));
/**
 * The prefix leaves out the collection cards, whose labels read like "Places, 7 saves".
 */
const cards = () => screen.queryAllByRole("button", { name: /^Open analysis / });

test("the newest analyses and the collections open, with or without an analyzer", async () => {
  const { session, controls } = startServer();
  controls.answerNext({ path: ANALYSES, status: 200, body: { items } });
  const door = page();
  render(<CuratorixDoor {...session} {...door} />);
  // This has to be looked for before anything is awaited, while the analyses are still on their
  // way.
  expect(screen.getByText("Loading analyses")).toBeOnTheScreen();
  await press("Open analysis Clip 7");
  await press("Places, 7 saves");
  await press("Collections. Shelves of what you kept");
  expect(door.onOpenAnalysis).toHaveBeenCalledWith("a7");
  expect(door.onOpenCollection).toHaveBeenCalledWith("Places");
  expect(door.onOpenCollections).toHaveBeenCalled();
  expect(cards()).toHaveLength(8);
  // No onOpenAnalyzer was passed, so the tile isn't drawn at all.
  expect(screen.queryByRole("button", { name: /^Content Analyzer/ })).toBeNull();
});

test("a pull loads all of it anew, and a failure then takes nothing away", async () => {
  const { session, controls } = startServer();
  // Fails the first load alone; the pull below gets the fake server's own analyses.
  controls.answerNext({ path: ANALYSES, status: 500 });
  const door = page();
  render(<CuratorixDoor {...session} {...door} onOpenContentWriter={jest.fn()} />);
  expect(await screen.findByText("Could not load analyses")).toBeOnTheScreen();

  await pull();
  expect(door.onPullRefresh).toHaveBeenCalledTimes(1);
  expect(cards()).toHaveLength(8);
  // A status of 200 with a page of HTML counts as a failure too, and the eight cards of the pull
  // before must outlast it.
  controls.answerNext({ path: ANALYSES, status: 200, text: "<p>Back soon</p>" });
  await pull();
  expect(cards()).toHaveLength(8);
  const asked = controls.requests().map(({ path }) => path);
  // One load on mounting and one for each of the two pulls make three, failed ones included.
  expect(asked.filter((path) => path === ANALYSES)).toHaveLength(3);
  // The writer section asks for these, and it is there because onOpenContentWriter was passed;
  // each pull must reach it as well.
  expect(asked.filter((path) => path === "/api/v1/threads")).toHaveLength(3);
});

test("without a session nothing is asked for", async () => {
  const { controls } = startServer();
  render(<CuratorixDoor apiBaseUrl="" deviceKey="" {...page()} collections={[]} />);
  await pass();
  expect(screen.getByText("Nothing analyzed yet.")).toBeOnTheScreen();
  expect(screen.getByText("No collections yet.")).toBeOnTheScreen();
  expect(controls.requests()).toEqual([]);
});

test("collections that didn't come aren't said to be missing", async () => {
  const { session } = startServer();
  const door = page();
  render(<CuratorixDoor {...session} {...door} collections={[]} error="Could not load finds" />);
  expect(screen.queryByText("No collections yet.")).toBeNull();
  // The button is offered because there are no collections, and it runs the same refresh as a
  // pull.
  await press("Try again");
  expect(door.onPullRefresh).toHaveBeenCalledTimes(1);
});
