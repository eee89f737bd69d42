import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { keyboardHeight } from "../../platform/keyboard";
import { pressBack } from "../testing";
import { GlowSheet } from "./GlowSheet";

test("back and the cover ask to close, but the first touch beside the keyboard only lowers it", async () => {
  const onClose = jest.fn();
  render(<GlowSheet visible title="Collection" onClose={onClose} />);
  const [cover] = screen.UNSAFE_getAllByProps({ "aria-hidden": true });

  act(() => keyboardHeight.set(300));
  fireEvent.press(cover);
  expect(onClose).not.toHaveBeenCalled();
  act(() => keyboardHeight.set(0));
  fireEvent.press(cover);
  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(2);
});
