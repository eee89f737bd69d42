import { render, screen } from "@testing-library/react-native";
import { Profiler } from "react";
import { setWidth } from "../../platform/drawing/set-width";
import { pass } from "../../ui/testing";
import { AnalyzerIntro } from "./AnalyzerIntro";
import { ClipUpload } from "./ClipUpload";
import { CreatorIntro } from "./CreatorIntro";
import type { MediaMotion } from "./media-motion";
import { SuggestIntro } from "./SuggestIntro";

// The phone moves opacities without the script, which a test couldn't see.
jest.mock("../../platform/drawing/animation", () => ({ nativeDriver: false }));
jest.mock("../../platform/drawing/set-width", () => ({ setWidth: jest.fn() }));

const opacityOf = (text: string) => {
  let view = screen.getByText(text).parent;
  while (view?.props.style?.opacity === undefined) view = view?.parent ?? null;
  return view.props.style.opacity;
};

const CREATOR = {
  "second-look.mp4": 40,
  "Don't post the first take.": 160,
  "The second look is the post.": 260,
  "I filmed it twice. This is the one.": 360,
  "The second look": 460,
  "Cut the setup. Start on her look.": 560,
  "#reeltips": 660,
};
const ANALYZER = { Hook: 40, Pace: 140, Ask: 240, Works: 340, Fix: 440 };
const SUGGEST = {
  "you around later?": 40,
  "you free tonight?": 140,
  "yeah, where?": 260,
  "after 8 works": 360,
  "you pick": 460,
};

test.each([
  ["creator", CreatorIntro, CREATOR],
  ["analyzer", AnalyzerIntro, ANALYZER],
  ["suggest", SuggestIntro, SUGGEST],
])("the items of the %s page rise in one after the other", async (_, Intro, delays) => {
  render(<Intro active reduceMotion={false} />);
  const hiddenUntil: Record<string, number> = {};
  for (let time = 0; time < 700; time += 20) {
    for (const text of Object.keys(delays)) if (opacityOf(text) === 0) hiddenUntil[text] = time;
    await pass(20);
  }
  expect(hiddenUntil).toEqual(delays);

  await pass(440);
  for (const text of Object.keys(delays)) expect(opacityOf(text)).toBe(1);
});

test("a page that is left stands still, and rises in anew when it is back", async () => {
  const show = (motion: MediaMotion) => screen.rerender(<SuggestIntro {...motion} />);
  render(<SuggestIntro active={false} reduceMotion={false} />);
  await pass(1000);
  expect(opacityOf("you pick")).toBe(0);

  show({ active: true, reduceMotion: false });
  await pass(500);
  const halfway = opacityOf("you pick");
  expect(halfway).toBeGreaterThan(0);
  show({ active: false, reduceMotion: false });
  await pass(1000);
  expect(opacityOf("you pick")).toBe(halfway);
  show({ active: true, reduceMotion: false });
  expect(opacityOf("you around later?")).toBe(0);

  show({ active: true, reduceMotion: true });
  expect(opacityOf("you pick")).toBe(1);
});

test("the upload tells its tens, rests when it is done, and starts again", async () => {
  render(<CreatorIntro active reduceMotion={false} />);
  const upload = () => screen.getByRole("progressbar");
  const told: [number, number][] = [];
  for (let time = 0; time < 2320; time += 10) {
    const now = upload().props["aria-valuenow"];
    if (told.at(-1)?.[1] !== now) told.push([time, now]);
    await pass(10);
  }
  expect(told.map(([, percent]) => percent)).toEqual([
    0, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 0,
  ]);
  expect(told.slice(-3).map(([time]) => time)).toEqual([660, 1170, 2310]);
  expect(upload()).toHaveAccessibleName("Uploading local clip second-look.mp4");
});

test("the bar of the upload grows in every frame, and is drawn anew only for other words", async () => {
  jest.mocked(setWidth).mockClear();
  const onRender = jest.fn();
  render(
    <Profiler id="upload" onRender={onRender}>
      <ClipUpload active reduceMotion={false} />
    </Profiler>,
  );
  for (let time = 0; time < 1400; time += 10) await pass(10);
  const widths = jest.mocked(setWidth).mock.calls.map(([, width]) => Number.parseFloat(width));
  expect(widths.length).toBeGreaterThan(80);
  expect(widths).toEqual([...widths].sort((a, b) => a - b));
  expect(widths.at(-1)).toBe(100);
  // React looks once more after each of the ten changes.
  expect(onRender.mock.calls.length).toBeLessThanOrEqual(21);
});

test("with less motion everything is in its place from the start, on hidden pages too", () => {
  render(<CreatorIntro active={false} reduceMotion />);
  for (const text of Object.keys(CREATOR)) expect(opacityOf(text)).toBe(1);
  expect(screen.getByText("Uploaded")).toBeVisible();
  expect(screen.getByRole("progressbar")).toHaveAccessibleName(
    "Local clip uploaded, second-look.mp4",
  );
});
