/*
 * Runs a draft through the composer: written over several lines, handed to a tool, found again by
 * a second composer, and taken back line by line.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { forgetDrafts } from "../../services/drafts";
import { press } from "../../ui/testing";
import { WriteComposer } from "./WriteComposer";

beforeEach(() => jest.spyOn(console, "info").mockImplementation(() => {}));

const field = () => screen.getByLabelText("Draft");
const type = (text: string) => fireEvent.changeText(field(), text);
/**
 * Tells whether the composer kept the key from the field, which it does only when a line is taken
 * back.
 */
const backspace = () => {
  const preventDefault = jest.fn();
  fireEvent(field(), "keyPress", { nativeEvent: { key: "Backspace" }, preventDefault });
  return preventDefault.mock.calls.length > 0;
};

test("a draft of several lines goes to a tool whole, and waits for the next composer", async () => {
  const onOpenTool = jest.fn();
  const { unmount } = render(<WriteComposer onOpenTool={onOpenTool} />);
  type(" Hey");
  fireEvent(field(), "submitEditing");
  fireEvent(field(), "submitEditing");
  type("See you at ten ");
  await press("Rephrase");
  // The stored draft is " Hey\n\nSee you at ten ". Its outer spaces go, the blank line inside
  // stays.
  expect(onOpenTool).toHaveBeenCalledWith("rephrase", "Hey\n\nSee you at ten");
  unmount();

  render(<WriteComposer onOpenTool={onOpenTool} onGlow />);
  expect(field().props.value).toBe("See you at ten ");
  expect(backspace()).toBe(false);
  // Two line breaks are left, so two presses take a line back and the third finds text.
  type("");
  // The key must not also take a letter off the line that comes back.
  expect([backspace(), backspace(), backspace()]).toEqual([true, true, false]);
  expect(field().props.value).toBe(" Hey");

  act(forgetDrafts);
  await press("Detect");
  expect(onOpenTool).toHaveBeenLastCalledWith("detect", "");
});
