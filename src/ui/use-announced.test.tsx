import { act, render } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { PageLayer } from "./PageLayer";
import { useAnnounced, usePageAnnounced } from "./use-announced";

const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
beforeEach(() => spoken.mockClear());
const heard = () => spoken.mock.calls.map(([text]) => text);

function Page({ title = "", news = "" }) {
  usePageAnnounced(title);
  useAnnounced(news);
  return null;
}

const draw = (isCovered: boolean, news = "") => (
  <PageLayer isCovered={isCovered}>
    <Page title="Wallet" news={news} />
  </PageLayer>
);

test("a page is named whenever it shows", () => {
  const { rerender } = render(draw(false));
  rerender(draw(true));
  expect(heard()).toEqual(["Wallet"]);
  rerender(draw(false));
  expect(heard()).toEqual(["Wallet", "Wallet"]);
});

test("each new text is spoken once, and none of a covered page", () => {
  const { rerender } = render(<Page news="No connection" />);
  rerender(<Page news="No connection" />);
  rerender(<Page />);
  rerender(<Page news="No connection" />);
  expect(heard()).toEqual(["No connection", "No connection"]);

  spoken.mockClear();
  const covered = render(draw(true, "Could not load"));
  act(() => covered.rerender(draw(false, "Could not load")));
  expect(heard()).toEqual(["Wallet"]);
});
