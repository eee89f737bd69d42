import { render, screen } from "@testing-library/react-native";
import { press } from "../../ui/testing";
import { LiveZoneSection } from "./LiveZoneSection";

const NOBODY = "No zone is open";
const zones = [{ id: "z1", name: "Boulders", people: 1 }];

test.each([
  ["before the first answer", { zones: [], isReady: false, error: "" }, null],
  ["with nobody inside", { zones: [], isReady: true, error: "" }, NOBODY],
  [
    "after a failure",
    { zones, isReady: true, error: "Could not load zones" },
    "Could not load zones",
  ],
])("%s it says so, and what is known can be opened", async (_when, live, note) => {
  const onOpen = jest.fn();
  const onCreate = jest.fn();
  render(<LiveZoneSection live={live} onCreate={onCreate} onOpen={onOpen} />);
  const notes = [NOBODY, "Could not load zones"].filter((text) => screen.queryByText(text));
  expect(notes).toEqual(note ? [note] : []);
  await press("Create a private zone");
  expect(onCreate).toHaveBeenCalledTimes(1);
  for (const { id } of live.zones) {
    await press("Boulders, 1 inside");
    expect(onOpen.mock.calls).toEqual([[id]]);
  }
});
