import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { reduceMotion } from "../../platform/drawing/reduce-motion";
import { button, pass, press } from "../testing";
import type { Story, StoryMedia } from "./story";
import { TutorialStory } from "./TutorialStory";

const picture: StoryMedia = { type: "image", source: { uri: "https://pictures.example/1.jpg" } };
const clip: StoryMedia = {
  type: "video",
  source: { uri: "https://clips.example/1.mp4" },
  poster: { uri: "https://pictures.example/2.jpg" },
};
const storyOf = (id: string, ...media: StoryMedia[]): Story => ({
  id,
  bannerTitle: id,
  action: { label: "Start", target: "squat" },
  slides: media.map((each, at) => ({ id: String(at), media: each })),
});

const videos = () => screen.UNSAFE_queryAllByType("Video" as never);

afterEach(() => act(() => reduceMotion.set(false)));

test("a banner waits for the memory, folds for good, and unfolds for the moment", async () => {
  const story = <TutorialStory story={storyOf("Rooms", picture)} onAction={jest.fn()} />;
  const { unmount } = render(story);
  expect(screen.toJSON()).toBeNull();
  await pass();
  await press("Got it");
  await pass(200);
  expect(screen.queryByRole("button")).toBeNull();
  await pass(200);
  await press("Rooms. Show");
  await pass(400);
  expect(button("Got it")).toBeOnTheScreen();

  unmount();
  render(story);
  expect(screen.getAllByRole("button")).toEqual([button("Rooms. Show")]);
});

test("a change of story shows the other one's banner as it was left", async () => {
  const show = (id: string) => <TutorialStory story={storyOf(id, picture)} onAction={jest.fn()} />;
  render(show("Finds"));
  await pass();
  await press("Got it");
  screen.rerender(show("Writer"));
  await pass(400);
  expect(button("Got it")).toBeOnTheScreen();
  screen.rerender(show("Finds"));
  expect(button("Finds. Show")).toBeOnTheScreen();
});

test("a banner's clip plays on its own page, silent at first, and rests while the story is open", async () => {
  const onAction = jest.fn();
  const onClose = jest.fn();
  const story = storyOf("Moves", picture, clip);
  render(<TutorialStory {...{ story, onAction, onClose }} bannerPlaying loop />);
  await pass();
  const layout = { width: 320, height: 188, x: 0, y: 0 };
  fireEvent(button("Got it"), "layout", { nativeEvent: { layout } });
  expect(videos()).toHaveLength(0);

  fireEvent(screen.getByLabelText("Moves. Swipe for more"), "momentumScrollEnd", {
    nativeEvent: {
      contentOffset: { x: 318 },
      contentSize: { width: 640 },
      layoutMeasurement: { width: 320 },
    },
  });
  expect(videos()).toMatchObject([{ props: { muted: true, paused: false } }]);
  await press("Unmute");
  expect(videos()).toMatchObject([{ props: { muted: false } }]);

  await press("Moves. Full screen");
  expect(videos()).toHaveLength(0);
  await press("Start");
  expect(onAction).toHaveBeenCalledWith("squat");
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole("button", { name: "Start" })).toBeNull();
  expect(videos()).toHaveLength(1);
});

test("with reduced motion a banner folds at once and its clip rests", async () => {
  act(() => reduceMotion.set(true));
  render(<TutorialStory story={storyOf("Still", clip)} onAction={jest.fn()} bannerPlaying />);
  await pass();
  expect(videos()).toHaveLength(0);
  await press("Got it");
  expect(button("Still. Show")).toBeOnTheScreen();
});

test("a story that starts open has no banner, before and after", async () => {
  render(<TutorialStory story={storyOf("Open", picture)} onAction={jest.fn()} startOpen />);
  await press("Close");
  expect(screen.queryByRole("button")).toBeNull();
});
