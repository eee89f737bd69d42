import { act, render, screen } from "@testing-library/react-native";
import { keyboardHeight } from "../../platform/keyboard";
import { button, pass, press, pressBack, tap } from "../testing";
import { GlowButton } from "./GlowButton";
import { GlowSheet } from "./GlowSheet";

test("back and the cover ask to close, but the first touch beside the keyboard only lowers it", async () => {
  const onClose = jest.fn();
  render(<GlowSheet visible title="Collection" onClose={onClose} />);
  const tapBeside = () => tap(screen.UNSAFE_getAllByProps({ "aria-hidden": true }).slice(-1)[0]);

  await pass(500);
  act(() => keyboardHeight.set(300));
  tapBeside();
  act(() => keyboardHeight.set(0));
  // The second of a double tap.
  tapBeside();
  expect(onClose).not.toHaveBeenCalled();
  await pass(500);
  tapBeside();
  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(2);
});

test.each([
  ["with room above the keyboard", 300, true],
  ["on a low phone", 1000, false],
])("what a sheet is for stays while the user types %s", (_, keyboard, isShown) => {
  render(<GlowSheet visible title="Share a link" hint="Paste a link." onClose={() => {}} />);
  act(() => keyboardHeight.set(keyboard));
  expect(screen.queryByText("Paste a link.") !== null).toBe(isShown);
  act(() => keyboardHeight.set(0));
  expect(screen.getByText("Paste a link.")).toBeOnTheScreen();
});

test("the second tap of a double tap hits nothing in a sheet that opens or turns a page", async () => {
  const remove = jest.fn();
  const sheet = (title: string) => (
    <GlowSheet visible title={title} onClose={() => {}}>
      <GlowButton label="Delete" onPress={remove} />
    </GlowSheet>
  );
  const { rerender } = render(sheet("Collection"));
  tap(button("Delete"));
  expect(remove).not.toHaveBeenCalled();
  await press("Delete");
  rerender(sheet("Move to collection"));
  tap(button("Delete"));
  expect(remove).toHaveBeenCalledTimes(1);
  await press("Delete");
  expect(remove).toHaveBeenCalledTimes(2);
});
