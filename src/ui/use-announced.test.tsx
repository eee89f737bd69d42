import { act, render } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { NewsText } from "./NewsText";
import { PageLayer } from "./PageLayer";
import { PageTitle } from "./PageTitle";
import { useArrivalAnnounced, useFoundAnnounced, useTalkAnnounced } from "./use-announced";

const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
beforeEach(() => {
  jest.useFakeTimers();
  spoken.mockClear();
});
const heard = () => {
  act(() => jest.advanceTimersByTime(1000));
  return spoken.mock.calls.splice(0).map(([text]) => text);
};

test("a page is named whenever it shows, and not while it is only drawn anew", () => {
  const draw = (isOver: boolean, key = "loaded") => (
    <>
      <PageLayer isCovered={isOver}>
        <PageTitle key={key}>Wallet</PageTitle>
      </PageLayer>
      {/* Its details bear the same name. */}
      {isOver && <PageTitle>Wallet</PageTitle>}
    </>
  );
  const { rerender } = render(draw(false, "loading"));
  expect(heard()).toEqual(["Wallet"]);
  rerender(draw(false));
  expect(heard()).toEqual([]);
  rerender(draw(true));
  expect(heard()).toEqual(["Wallet"]);
  rerender(draw(false));
  expect(heard()).toEqual(["Wallet"]);
});

interface PartProps {
  text: string;
}

const News = ({ text }: PartProps) => <NewsText role="alert">{text}</NewsText>;

function Answer({ text }: PartProps) {
  useArrivalAnnounced(text);
  return null;
}

/** Each letter is something that somebody has said. */
function Talk({ text }: PartProps) {
  const lines = text === "" ? null : [...text].map((id) => ({ id }));
  useTalkAnnounced(lines, ({ id }) => (id === "m" ? "" : id));
  return null;
}

function Search({ text }: PartProps) {
  useFoundAnnounced(text, text === "ash" ? 2 : 0, "No match");
  return null;
}

test.each([
  ["a failure", News, ["Busy", "Busy", "", "Busy"], ["Busy", "Busy"]],
  ["an answer that was there before", Answer, ["Old", "", "New"], ["New"]],
  ["what others say", Talk, ["", "ab", "abc", "0abcmd"], ["c", "d"]],
  ["a busy thread after a pause", Talk, ["a", "abcdef"], ["d\ne\nf"]],
  ["a search", Search, ["", "ash", "ashx"], ["2 found", "No match"]],
])("%s is spoken once, and not on a covered page", (_what, Part, texts, expected) => {
  for (const isCovered of [false, true]) {
    const draw = (text: string) => (
      <PageLayer isCovered={isCovered}>
        <Part text={text} />
      </PageLayer>
    );
    const { rerender, unmount } = render(draw(texts[0]));
    const said = heard();
    for (const text of texts.slice(1)) {
      rerender(draw(text));
      said.push(...heard());
    }
    expect(said).toEqual(isCovered ? [] : expected);
    unmount();
  }
});
