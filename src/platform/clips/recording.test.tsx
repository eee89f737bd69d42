import { act, render, screen } from "@testing-library/react-native";
import type { Store } from "../store";
import { Recording } from "./recording";

jest.mock("../app-life/app-state", () => {
  const inFront = jest.requireActual("../store").createStore(true);
  return {
    inFront,
    onAppActive: (hear: (is: boolean) => void) => inFront.subscribe(() => hear(inFront.get())),
  };
});
const { inFront } = jest.requireMock<{ inFront: Store<boolean> }>("../app-life/app-state");

test.each([true, false])(
  "whether a recording plays (%s) is the same after a look elsewhere",
  (isPlaying) => {
    render(<Recording uri="https://kiru.example/fight.mp4" />);
    act(() => screen.root.props.onPlaybackStateChanged({ isPlaying, isSeeking: false }));
    act(() => inFront.set(false));
    // The phone stops it by itself.
    act(() => screen.root.props.onPlaybackStateChanged({ isPlaying: false, isSeeking: false }));
    act(() => inFront.set(true));
    expect(screen.root.props.paused).toBe(!isPlaying);
  },
);
