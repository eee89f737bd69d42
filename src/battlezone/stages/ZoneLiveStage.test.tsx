import { render, screen } from "@testing-library/react-native";
import { button, press } from "../../ui/testing";
import type { Fighters } from "./fighter-seats";
import { SoloStage } from "./SoloStage";
import { ZoneLiveStage } from "./ZoneLiveStage";

const person = (id: string, is_you = false) => ({
  user_id: id,
  display_name: id,
  identity: id,
  avatar_url: "",
  is_host: false,
  is_speaker: false,
  is_you,
});
const fight = (sender_id: string, recipient_id: string): Fighters => ({
  sender_id,
  sender_name: `${sender_id} of the match`,
  recipient_id,
  recipient_name: "",
});
const stage = (fighters: Fighters | null, you = "") => (
  <ZoneLiveStage
    people={["Ana", "Ben", "Cara"].map((id) => person(id, id === you))}
    tiles={[]}
    fighters={fighters}
  />
);
const large = () => screen.getByRole("img").props["aria-label"];

test.each([
  ["Ana", "Ben", "Ana"],
  ["Ben", "Ana", "Ben"],
  ["Cara", "Ben", "Ana"],
])("%s sees %s large and %s small", (you, main, inset) => {
  render(stage(fight("Ana", "Ben"), you));
  expect(large()).toBe(main);
  expect(button(`Show ${inset} full screen`)).toBeOnTheScreen();
});

test("a press swaps the two, until others fight", async () => {
  const { rerender } = render(stage(fight("Ana", "Ben")));
  await press("Show Ana full screen");
  expect(large()).toBe("Ana");
  // A new answer about the same fight.
  rerender(stage(fight("Ana", "Ben")));
  expect(large()).toBe("Ana");
  rerender(stage(fight("Ana", "Cara")));
  expect(large()).toBe("Cara");
  rerender(stage(null));
  expect(screen.queryByRole("img")).toBeNull();
});

test("who has left the zone keeps the name of the match", () => {
  render(stage(fight("Dan", "Eve")));
  expect(large()).toBe("Fighter");
  expect(button("Show Dan of the match full screen")).toBeOnTheScreen();
});

test("a plain stage tells no name", () => {
  render(<SoloStage isPlain seat={{ name: "You", isYou: true, track: null, isMirrored: false }} />);
  expect(large()).toBe("Camera");
  expect(screen.queryByText(/Y/)).toBeNull();
});
