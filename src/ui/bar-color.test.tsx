/*
 * Checks that useBarColor sets the shared barColor while a page is shown and empties it both when
 * the page is hidden and when it is unmounted.
 */
import { render } from "@testing-library/react-native";
import { barColor, useBarColor } from "./bar-color";

function Page({ isShown }: { isShown: boolean }) {
  useBarColor("#000000", isShown);
  return null;
}

test("the phone's bars have a page's colour for as long as it shows", () => {
  const { rerender, unmount } = render(<Page isShown={false} />);
  expect(barColor.get()).toBe("");
  rerender(<Page isShown />);
  expect(barColor.get()).toBe("#000000");
  rerender(<Page isShown={false} />);
  expect(barColor.get()).toBe("");
  // Shown once more, so that the unmount has a colour to clear.
  rerender(<Page isShown />);
  unmount();
  expect(barColor.get()).toBe("");
});
