/*
 * Renders the looping clip with its copying mocked, so that each test decides when the file is in
 * place, and checks what shows before, after and without it.
 */
import { act, render, screen } from "@testing-library/react-native";
import { StyleSheet } from "react-native";
import { materializeClip } from "./materialize-clip";
import { NativeLoopClip } from "./native-loop-clip";

jest.mock("./materialize-clip", () => ({ materializeClip: jest.fn() }));
const materialize = jest.mocked(materializeClip);

/**
 * Finds the web view by its host name, and gives null while there is none.
 */
const page = () => screen.UNSAFE_queryByType("WebView" as never);

test("the clip shows when it is in place and its page has loaded", async () => {
  let place = () => {};
  // Keeps the promise's resolver, so the copying ends when the test says so.
  materialize.mockReturnValueOnce(new Promise((resolve) => (place = resolve)));
  render(<NativeLoopClip uri="writer" moduleId={7} />);
  expect(screen.toJSON()).toBeNull();

  await act(async () => place());
  const opacity = () => StyleSheet.flatten(screen.root.props.style).opacity;
  // The page is mounted but transparent until it reports that it has loaded.
  expect(opacity()).toBe(0);
  await act(async () => page()?.props.onLoad());
  expect(opacity()).toBe(1);
});

test("without the clip there is nothing, and a late one is dropped", async () => {
  materialize.mockRejectedValueOnce(new Error("full"));
  render(<NativeLoopClip uri="writer" />);
  // Lets the rejection arrive and the component settle before the look at it.
  await act(async () => {});
  expect(screen.toJSON()).toBeNull();

  let place = () => {};
  materialize.mockReturnValueOnce(new Promise((resolve) => (place = resolve)));
  screen.rerender(<NativeLoopClip uri="first" />);
  materialize.mockReturnValueOnce(new Promise(() => {}));
  screen.rerender(<NativeLoopClip uri="second" />);
  // The first clip arrives after the second was asked for, whose own copying never ends, so
  // showing anything would mean the wrong clip.
  await act(async () => place());
  expect(screen.toJSON()).toBeNull();
});
