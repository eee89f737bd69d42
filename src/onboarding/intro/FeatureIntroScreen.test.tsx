import { act, render, screen, userEvent } from "@testing-library/react-native";
import { FeatureIntroScreen } from "./FeatureIntroScreen";
import { GameReel } from "./GameReel";

const press = (role: "button" | "tab", name: string) =>
  userEvent.setup().press(screen.getByRole(role, { name }));

test("next leads through all pages, and only the last one's button ends the introduction, once", async () => {
  const onDone = jest.fn();
  render(<FeatureIntroScreen onDone={onDone} />);
  for (const page of [1, 2, 3, 4]) {
    expect(screen.getByText(`${page} of 5`)).toBeOnTheScreen();
    await press("button", "Next");
  }
  expect(screen.getByText("5 of 5")).toBeOnTheScreen();
  expect(screen.getByRole("tab", { name: "Live games" })).toBeSelected();
  expect(onDone).not.toHaveBeenCalled();

  await press("button", "Get started");
  await press("button", "Skip");
  expect(onDone).toHaveBeenCalledTimes(1);
});

test("a dot leads to its page, and any page can be skipped", async () => {
  const onDone = jest.fn();
  render(<FeatureIntroScreen onDone={onDone} />);
  await press("tab", "Suggest");
  expect(screen.getByText("4 of 5")).toBeOnTheScreen();
  await press("button", "Skip");
  expect(onDone).toHaveBeenCalledTimes(1);
});

test("the games change while their page is current, and stay where they stopped", () => {
  jest.useFakeTimers();
  const after = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    return screen.getByText(/^(Squats|Blink|Smile)$/).props.children;
  };
  render(<GameReel active reduceMotion={false} />);
  expect([2399, 1, 2400, 2400, 2400].map(after)).toEqual([
    "Squats",
    "Blink",
    "Smile",
    "Squats",
    "Blink",
  ]);
  screen.rerender(<GameReel active={false} reduceMotion={false} />);
  expect(after(5000)).toBe("Blink");
  screen.rerender(<GameReel active reduceMotion />);
  expect(after(5000)).toBe("Blink");
  jest.useRealTimers();
});
