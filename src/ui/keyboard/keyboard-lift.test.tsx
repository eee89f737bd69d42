import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef } from "react";
import { Dimensions, type ScrollView, StyleSheet } from "react-native";
import { keyboardHeight, measureFocusedField } from "../../platform/keyboard";
import { pass } from "../testing";
import { AboveKeyboard } from "./AboveKeyboard";
import { KeyboardScrollView } from "./KeyboardScrollView";
import { KeyboardSheet } from "./KeyboardSheet";
import { keyboardLift } from "./keyboard-lift";

jest.mock("../../platform/keyboard", () => ({
  ...jest.requireActual("../../platform/keyboard"),
  measureFocusedField: jest.fn(),
}));

const { height } = Dimensions.get("window");

afterEach(() => {
  act(() => keyboardHeight.set(0));
  jest.clearAllMocks();
});

test.each([
  ["leaves the app as it is", 800, 300],
  ["ends the app above the keyboard", 500, 0],
  ["makes a part of the room", 752, 252],
  ["makes more room than it takes", 400, 0],
])("a keyboard of 300 lifts by what it hides when the phone %s", (_, left, lift) => {
  expect(keyboardLift(300, 800, left)).toBe(lift);
});

test("a page makes room for the keyboard while it is up", () => {
  render(<KeyboardScrollView testID="page" contentContainerStyle={{ paddingBottom: 32 }} />);
  const room = () =>
    StyleSheet.flatten(screen.getByTestId("page").props.contentContainerStyle).paddingBottom;
  expect(room()).toBe(32);
  act(() => keyboardHeight.set(300));
  expect(room()).toBe(332);
  act(() => keyboardHeight.set(0));
  expect(room()).toBe(32);
});

test("room for the keyboard is made once, whatever scrolls above a field at the foot", () => {
  render(
    <AboveKeyboard>
      <KeyboardScrollView testID="page" contentContainerStyle={{ paddingBottom: 32 }} />
    </AboveKeyboard>,
  );
  act(() => keyboardHeight.set(300));
  expect(screen.root).toHaveStyle({ paddingBottom: 300 });
  const page = screen.getByTestId("page");
  expect(StyleSheet.flatten(page.props.contentContainerStyle).paddingBottom).toBe(32);
});

test("the page follows a field that the keyboard hides, and one that is pushed under it", async () => {
  const standsAt = (tooLow: number, top: number) =>
    jest
      .mocked(measureFocusedField)
      .mockResolvedValue({ y: height - 300 - 16 - 50 + tooLow, top, height: 50 });
  const view = createRef<ScrollView>();
  const onScroll = jest.fn();
  render(<KeyboardScrollView testID="page" ref={view} onScroll={onScroll} />);
  fireEvent.scroll(screen.getByTestId("page"), { nativeEvent: { contentOffset: { y: 100 } } });
  expect(onScroll).toHaveBeenCalledTimes(1);

  const scrolledTo = () => jest.mocked(view.current?.scrollTo)?.mock.calls.map(([to]) => to);
  standsAt(9, 500);
  act(() => keyboardHeight.set(300));
  await pass(60);
  expect(scrolledTo()).toEqual([{ y: 109 }]);

  standsAt(0, 500);
  await pass(100);
  standsAt(34, 534);
  await pass(100);
  expect(scrolledTo()).toEqual([{ y: 109 }, { y: 134 }]);
});

test("the line that a finger has chosen in a long text stays where it is", async () => {
  const field = { top: 80, height: 2000 };
  jest.mocked(measureFocusedField).mockResolvedValue({ ...field, y: 100 });
  const view = createRef<ScrollView>();
  render(<KeyboardScrollView testID="page" ref={view} />);
  const page = screen.getByTestId("page");
  const touch = (pageY: number) => ({ nativeEvent: { changedTouches: [{ pageY }] } });
  fireEvent(page, "touchEnd", touch(200));
  act(() => keyboardHeight.set(300));
  await pass(200);
  expect(view.current?.scrollTo).not.toHaveBeenCalled();

  // One that the keyboard hides comes up above it.
  act(() => keyboardHeight.set(0));
  fireEvent(page, "touchEnd", touch(height - 200));
  act(() => keyboardHeight.set(300));
  await pass(60);
  expect(view.current?.scrollTo).toHaveBeenCalledWith({ y: 100 + 28 });
});

test("a field isn't left behind what stands between its page and the keyboard", async () => {
  jest.mocked(measureFocusedField).mockResolvedValue({ y: 100, top: 80, height: 50 });
  const view = createRef<ScrollView>();
  render(<KeyboardScrollView testID="page" ref={view} />);
  const layout = { height: 120 };
  fireEvent(screen.getByTestId("page"), "layout", { nativeEvent: { layout } });
  act(() => keyboardHeight.set(300));
  await pass(60);
  expect(view.current?.scrollTo).toHaveBeenCalledWith({ y: 130 + 16 - 120 });

  // What was typed brings buttons up below the page.
  fireEvent.scroll(screen.getByTestId("page"), { nativeEvent: { contentOffset: { y: 26 } } });
  await pass(100);
  fireEvent(screen.getByTestId("page"), "layout", { nativeEvent: { layout: { height: 80 } } });
  await pass(100);
  expect(view.current?.scrollTo).toHaveBeenLastCalledWith({ y: 130 + 16 - 80 });
});

test.each([
  ["is as high as the window", height, 316],
  ["was ended above the keyboard by the phone", height - 300, 16],
])("a sheet that %s keeps its card above the keyboard", (_, sheetHeight, padding) => {
  render(<KeyboardSheet testID="sheet" style={{ padding: 16 }} />);
  act(() => keyboardHeight.set(300));
  fireEvent(screen.getByTestId("sheet"), "layout", {
    nativeEvent: { layout: { height: sheetHeight } },
  });
  expect(screen.getByTestId("sheet")).toHaveStyle({ paddingBottom: padding });
});
