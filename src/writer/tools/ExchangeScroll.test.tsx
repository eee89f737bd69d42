/*
 * Plays a change of the content's size by hand and watches whether the page scrolls to its end,
 * before and after the tool has something to say.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { ScrollView } from "react-native";
import { startServer } from "../../services/testing";
import { pass, press } from "../../ui/testing";
import { TranslateView } from "./TranslateView";

test("a tool opens at its top, and follows what is said of the draft", async () => {
  render(<TranslateView {...startServer().session} onBack={() => {}} />);
  const [page] = screen.UNSAFE_getAllByType(ScrollView);
  const { scrollToEnd } = page.instance;
  const grow = async () => {
    scrollToEnd.mockClear();
    fireEvent(page, "contentSizeChange", 390, 900);
    await pass(20);
    return scrollToEnd.mock.calls.length > 0;
  };
  expect(await grow()).toBe(false);
  // Pressed with an empty field, which brings up a line of feedback; that is enough for the page
  // to start following.
  await press("Translate");
  expect(screen.getByText("Type a draft.")).toBeOnTheScreen();
  expect(await grow()).toBe(true);
});
