/*
 * Checks that `onDone` comes once for a game, whichever way its tutorial ends or is passed over.
 */
import { act, render, screen } from "@testing-library/react-native";
import { button, pass, press, tap } from "../../../ui/testing";
import { GameStartTutorial } from "./GameStartTutorial";

test.each(["Continue", "Close", "Next", "Don't show again"])(
  "%j ends a game's tutorial, once",
  async (name) => {
    const onDone = jest.fn();
    render(<GameStartTutorial gameId="lunge" onDone={onDone} />);
    await pass();
    await pass(500);
    const leave = button(name);
    expect(onDone).not.toHaveBeenCalled();
    // Both taps fall into one `act`, before the button is gone, so a guard kept in state would
    // come too late for the second.
    act(() => {
      tap(leave);
      tap(leave);
    });
    expect(onDone).toHaveBeenCalledTimes(1);
    expect(screen.toJSON()).toBeNull();
  },
);

// Without a story nothing is looked up, so no waiting is needed here.
test("a game without a story is done at once", () => {
  const onDone = jest.fn();
  render(<GameStartTutorial gameId="plank" onDone={onDone} />);
  expect(onDone).toHaveBeenCalledTimes(1);
});

// Hiding jack gives the first call. Squat is replaced before its lookup answers, so it stays
// silent; jack, now hidden, gives the second.
test("a game that the user hid is passed over, and the next one tells of itself alone", async () => {
  const onDone = jest.fn();
  const { rerender } = render(<GameStartTutorial gameId="jack" onDone={onDone} />);
  await pass();
  await press("Don't show again");
  rerender(<GameStartTutorial gameId="squat" onDone={onDone} />);
  rerender(<GameStartTutorial gameId="jack" onDone={onDone} />);
  await pass();
  expect(screen.toJSON()).toBeNull();
  expect(onDone).toHaveBeenCalledTimes(2);
});
