/*
 * Tests the board's header, section title and switch through what a user or a screen reader meets:
 * names, roles, presses and hints. The components are rendered with their real board colours, and
 * handlers are mocks whose calls are counted.
 */
import { fireEvent, render, screen, userEvent } from "@testing-library/react-native";
import { I18nManager } from "react-native";
import { button, press } from "../testing";
import { BoardHeader } from "./BoardHeader";
import { BoardSection } from "./BoardSection";
import { BoardSwitch } from "./BoardSwitch";

// Also puts back I18nManager.isRTL, which the first test replaces; left in place, it would turn
// the later tests right to left.
afterEach(() => jest.restoreAllMocks());

test("a header goes back, and its arrow points against the direction of reading", async () => {
  const onBack = jest.fn();
  jest.replaceProperty(I18nManager, "isRTL", true);
  render(<BoardHeader title="Setup" onBack={onBack} />);
  await press("Back");
  expect(onBack).toHaveBeenCalledTimes(1);
  // The glyph itself stays the same; in a right-to-left layout it is mirrored by a scale of -1.
  expect(screen.getByText("‹")).toHaveStyle({ transform: [{ scaleX: -1 }] });
});

test("a header without a back button keeps its place, and signs only with more than blanks", () => {
  render(<BoardHeader title="Setup" signature="  " />);
  // The empty box of 48 by 48 stands where the back button would be. Arrays have to match in
  // length, so a third child for the blank signature would fail this.
  expect(screen.toJSON()).toMatchObject({
    children: [
      { props: { style: { width: 48, height: 48 } } },
      { children: [{ children: ["Setup"] }] },
    ],
  });
  screen.rerender(<BoardHeader title="Setup" signature=" Your voice " />);
  expect(screen.getByText("Your voice")).toBeOnTheScreen();
});

test("a section title opens on a press and copies on a press of half a second", async () => {
  const open = jest.fn();
  const copy = jest.fn();
  render(
    <BoardSection title="Voice" onTitlePress={open} onTitleLongPress={copy}>
      {null}
    </BoardSection>,
  );
  const user = userEvent.setup();
  const title = button("Open Voice");
  // 450 ms is short of the 500 ms delay, so it counts as a press and opens.
  await user.longPress(title, { duration: 450 });
  expect([open.mock.calls.length, copy.mock.calls.length]).toEqual([1, 0]);
  // 550 ms is past the delay: copy is called, and the release must not open as well, so the first
  // count stays at 1.
  await user.longPress(title, { duration: 550 });
  expect([open.mock.calls.length, copy.mock.calls.length]).toEqual([1, 1]);
});

test("a section title that only copies offers that to screen readers, with its hint", () => {
  const copy = jest.fn();
  render(
    <BoardSection title="Voice" titleHint="Copied" onTitleLongPress={copy}>
      {null}
    </BoardSection>,
  );
  expect(screen.getByText("Copied")).toBeOnTheScreen();
  // Sent directly, since a screen reader invokes the named action instead of holding a finger
  // down.
  fireEvent(screen.getByLabelText("Voice"), "accessibilityAction", {
    nativeEvent: { actionName: "longpress" },
  });
  expect(copy).toHaveBeenCalledTimes(1);
});

test("a switch reports the opposite of its value, and nothing while disabled", async () => {
  const onValueChange = jest.fn();
  render(<BoardSwitch label="Sounds" value onValueChange={onValueChange} />);
  expect(screen.getByRole("switch", { name: "Sounds" })).toBeChecked();
  await press("Sounds", "switch");
  expect(onValueChange).toHaveBeenLastCalledWith(false);

  screen.rerender(<BoardSwitch label="Sounds" value disabled onValueChange={onValueChange} />);
  // The disabled switch is pressed all the same, and the count has to stay at the 1 from before.
  await userEvent.press(screen.getByRole("switch", { name: "Sounds", disabled: true }));
  expect(onValueChange).toHaveBeenCalledTimes(1);
});
