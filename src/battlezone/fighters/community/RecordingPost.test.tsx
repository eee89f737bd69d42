import { render, screen } from "@testing-library/react-native";
import { button, press } from "../../../ui/testing";
import { OnScreen } from "../../core/on-screen";
import { RecordingPost } from "./RecordingPost";

const post = (isShown: boolean) => (
  <OnScreen value={isShown}>
    <RecordingPost id={7} recording_url="https://kiru.example/fight.webm" onStart={() => {}} />
  </OnScreen>
);

test("a recording isn't heard from behind another page", async () => {
  const view = render(post(true));
  await press("Play recording");
  expect(screen.getByLabelText("Zone recording")).toBeOnTheScreen();
  view.rerender(post(false));
  expect(button("Play recording")).toBeOnTheScreen();
});
