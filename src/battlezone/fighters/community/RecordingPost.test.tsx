import { render, screen } from "@testing-library/react-native";
import { PageLayer } from "../../../ui/PageLayer";
import { button, press } from "../../../ui/testing";
import { RecordingPost } from "./RecordingPost";

const post = (isShown: boolean) => (
  <PageLayer isCovered={!isShown}>
    <RecordingPost id={7} recording_url="https://kiru.example/fight.webm" onStart={() => {}} />
  </PageLayer>
);

test("a recording isn't heard from behind another page", async () => {
  const view = render(post(true));
  await press("Play recording");
  const isPlaying = () => screen.UNSAFE_queryAllByProps({ controls: true }).length > 0;
  expect(isPlaying()).toBe(true);
  view.rerender(post(false));
  expect(isPlaying()).toBe(false);
  view.rerender(post(true));
  expect(button("Play recording")).toBeOnTheScreen();
});
