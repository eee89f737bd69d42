import { act, render } from "@testing-library/react-native";
import type { ComponentType, PropsWithChildren } from "react";
import { AccessibilityInfo } from "react-native";
import { ScreenSlide } from "../battlezone/core/look/ScreenSlide";
import { Modal } from "./dialog";
import { NewsText } from "./NewsText";
import { OnePage } from "./OnePage";
import { PageLayer } from "./PageLayer";
import { PageTitle } from "./PageTitle";
import { ScreenTransition } from "./ScreenTransition";
import {
  useArrivalAnnounced,
  useFoundAnnounced,
  usePageAnnounced,
  useStandAnnounced,
  useTalkAnnounced,
} from "./use-announced";

const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
beforeEach(() => {
  jest.useFakeTimers();
  spoken.mockClear();
});
const heard = () => {
  act(() => jest.advanceTimersByTime(9000));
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

test.each([
  ["ScreenTransition", (page: string) => ({ routeKey: page })],
  ["ScreenSlide", (page: string) => ({ routeKey: page })],
  ["OnePage", (page: string) => ({ page })],
] as const)("a page that %s brings is named, also as the one before it", (way, toPage) => {
  const Way = { ScreenTransition, ScreenSlide, OnePage }[way] as ComponentType<PropsWithChildren>;
  const draw = (page: string, header = "loaded") => {
    return (
      <Way {...toPage(page)}>
        <PageTitle key={page + header}>You</PageTitle>
      </Way>
    );
  };
  const { rerender } = render(draw("profile"));
  for (const page of ["tone", "profile"]) {
    heard();
    rerender(draw(page, "loading"));
    expect(heard()).toEqual(["You"]);
    rerender(draw(page));
    expect(heard()).toEqual([]);
  }
});

interface PartProps {
  text: string;
}

test("what came while its page was covered is said after the page's name", () => {
  const draw = (isCovered: boolean, news: string) => (
    <PageLayer isCovered={isCovered}>
      <PageTitle>Rooms</PageTitle>
      <News text={news} />
    </PageLayer>
  );
  const { rerender } = render(draw(true, ""));
  rerender(draw(true, "Busy"));
  expect(heard()).toEqual([]);
  rerender(draw(false, "Busy"));
  expect(heard()).toEqual(["Rooms", "Busy"]);
  rerender(draw(true, "Busy"));
  rerender(draw(false, "Busy"));
  expect(heard()).toEqual(["Rooms"]);
});

test("a score that changes all the time is said now and then, and last as it stands", () => {
  const { rerender } = render(<Score text="0" />);
  for (let second = 1; second <= 20; second++) {
    rerender(<Score text={`${second}`} />);
    act(() => jest.advanceTimersByTime(1000));
  }
  expect(heard()).toEqual(["1", "8", "16", "20"]);
});

const News = ({ text }: PartProps) => <NewsText role="alert">{text}</NewsText>;

/** One of several beside each other, without a name while another is in front. */
function Step({ text }: PartProps) {
  usePageAnnounced(text);
  return null;
}

function Score({ text }: PartProps) {
  useStandAnnounced(text);
  return null;
}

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
  ["a step that the user goes back to", Step, ["One", "", "One"], ["One", "One"]],
  ["a score", Score, ["0:0", "1:0", "1:0"], ["1:0"]],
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

/** The thread that a dialog shows is heard below it. */
function OwnTalk({ text }: PartProps) {
  const lines = [...text].map((id) => ({ id }));
  useTalkAnnounced(lines, ({ id }) => id, true);
  return null;
}

test.each([
  ["a failure", News, ["", "Busy"], [], ["Busy"]],
  ["a failure that was over before", News, ["", "Busy", ""], [], []],
  ["a page that comes by itself", Step, ["One", "Two"], [], ["Two"]],
  ["a page that stays", Step, ["One", "One"], [], []],
  ["a score", Score, ["0:0", "1:0", "2:0"], [], ["2:0"]],
  ["the end of a fight", Answer, ["", "You won"], [], ["You won"]],
  ["what others say", Talk, ["a", "ab", "abc"], [], ["b\nc"]],
  ["what others say in the thread that the dialog shows", OwnTalk, ["a", "ab"], ["b"], []],
])("%s waits until the dialog over it has closed", (_what, Part, texts, above, after) => {
  const draw = (text: string, isOpen: boolean) => (
    <>
      <Part text={text} />
      <Modal visible={isOpen}>
        <News text="In front" />
      </Modal>
    </>
  );
  const [first = "", ...later] = texts;
  const { rerender } = render(draw(first, false));
  heard();
  rerender(draw(first, true));
  const said = heard();
  for (const text of later) {
    rerender(draw(text, true));
    said.push(...heard());
  }
  expect(said).toEqual(["In front", ...above]);
  rerender(draw(texts.at(-1) ?? "", false));
  act(() => jest.advanceTimersByTime(300));
  expect(heard()).toEqual(after);
});
