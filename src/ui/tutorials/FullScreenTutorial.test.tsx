import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { reduceMotion } from "../../platform/drawing/reduce-motion";
import type { Store } from "../../platform/store";
import { button, press, pressBack, tap } from "../testing";
import { FullScreenTutorial, type FullScreenTutorialProps } from "./FullScreenTutorial";
import type { Story, StorySlide } from "./story";

jest.mock("../../platform/app-life/app-state", () => {
  const inFront = jest.requireActual("../../platform/store").createStore(true);
  return { inFront, isAppActive: inFront.get, onAppActive: inFront.subscribe };
});
const { inFront } = jest.requireMock<{ inFront: Store<boolean> }>(
  "../../platform/app-life/app-state",
);

const picture = (id: string): StorySlide => ({
  id,
  title: id,
  media: { type: "image", source: { uri: `https://pictures.example/${id}.jpg` } },
});
const clip = (id: string): StorySlide => ({
  id,
  title: id,
  media: {
    type: "video",
    source: { uri: `https://clips.example/${id}.mp4` },
    poster: { uri: "https://pictures.example/poster.jpg" },
  },
});

function play(slides: StorySlide[], options: Partial<FullScreenTutorialProps> = {}) {
  const onClose = jest.fn();
  const story: Story = {
    id: "warm-up",
    bannerTitle: "Warm up",
    action: { label: "Start", target: "squat" },
    slides,
  };
  const player = (changes = {}) => (
    <FullScreenTutorial
      {...{ story, onClose, onAction: jest.fn() }}
      {...{ ...options, ...changes }}
    />
  );
  render(player());
  return { onClose, change: (to: typeof options) => screen.rerender(player(to)) };
}

/** Without a pause after each frame of the progress, which would take seconds. */
const watch = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const video = () => screen.UNSAFE_queryByType("Video" as never);

afterEach(() => act(() => reduceMotion.set(false)));

test("pictures give way in their time, and the last one asks to close", () => {
  const { onClose } = play([picture("one"), { ...picture("two"), duration: 2 }]);
  watch(4.9);
  expect(screen.getByText("one")).toBeOnTheScreen();
  watch(0.2);
  expect(screen.getByText("two")).toBeOnTheScreen();
  expect(onClose).not.toHaveBeenCalled();
  watch(2);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.getByText("two")).toBeOnTheScreen();
});

test("a picture that was stopped, or left with the app, goes on from where it stood", async () => {
  play([picture("one"), picture("two")]);
  watch(2);
  await press("Stop");
  watch(60);
  await press("Play");
  watch(1);
  act(() => inFront.set(false));
  watch(60);
  act(() => inFront.set(true));
  watch(1.8);
  expect(screen.getByText("one")).toBeOnTheScreen();
  watch(0.4);
  expect(screen.getByText("two")).toBeOnTheScreen();
});

test("two steps in one moment move one slide, and none leads before the first", async () => {
  play([picture("one"), picture("two"), picture("three")]);
  await press("Previous");
  expect(screen.getByText("one")).toBeOnTheScreen();
  const next = button("Next");
  act(() => {
    tap(next, 100);
    tap(next, 100);
  });
  expect(screen.getByText("two")).toBeOnTheScreen();
});

test("a video's end leads on; one that fails shows its poster for the time of a picture", () => {
  play([clip("good"), clip("broken"), picture("last")]);
  fireEvent(video(), "end");
  expect(screen.getByText("broken")).toBeOnTheScreen();
  fireEvent(video(), "error");
  expect(video()).toBeNull();
  watch(4.8);
  expect(screen.getByText("broken")).toBeOnTheScreen();
  watch(0.4);
  expect(screen.getByText("last")).toBeOnTheScreen();
});

test("while a story loops its slides change by hand only", async () => {
  play([clip("one"), picture("two"), picture("three")], { loop: true });
  fireEvent(video(), "end");
  expect(screen.getByText("one")).toBeOnTheScreen();
  await press("Next");
  watch(60);
  expect(screen.getByText("two")).toBeOnTheScreen();
});

test("with reduced motion pictures wait for the hand, and videos play on", async () => {
  act(() => reduceMotion.set(true));
  play([picture("one"), clip("two"), picture("three")]);
  watch(60);
  await press("Next");
  fireEvent(video(), "end");
  expect(screen.getByText("three")).toBeOnTheScreen();
});

test("the phone's back button asks to close, and each opening starts at the first slide", async () => {
  const { onClose, change } = play([picture("one"), picture("two")]);
  await press("Next");
  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(1);
  change({ visible: false });
  expect(screen.queryByText("two")).toBeNull();
  change({ visible: true });
  expect(screen.getByText("one")).toBeOnTheScreen();
});

test("a story shrinks into its banner before it goes, as its cover alone, which takes no touches", () => {
  const frame = { x: 16, y: 100, width: 320, height: 188 };
  const onAction = jest.fn();
  const { change } = play([picture("one")], { frame, onAction });
  change({ visible: false });
  watch(0.2);
  expect(screen.getByText("one")).not.toBeVisible();
  tap(button("Start"));
  expect(onAction).not.toHaveBeenCalled();
  watch(0.2);
  expect(screen.queryByText("one")).toBeNull();
});
