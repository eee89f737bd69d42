import { render, screen } from "@testing-library/react-native";
import { ScrollView, StyleSheet } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { pass, press } from "../../ui/testing";
import { FeatureIntroScreen } from "./FeatureIntroScreen";
import { GameReel } from "./GameReel";

test("next leads through all pages, and only the last one's button ends the introduction, once", async () => {
  const onDone = jest.fn();
  render(<FeatureIntroScreen onDone={onDone} />);
  for (const page of [1, 2, 3, 4]) {
    expect(screen.getByText(`${page} of 5`)).toBeOnTheScreen();
    await press("Next");
  }
  expect(screen.getByText("5 of 5")).toBeOnTheScreen();
  expect(screen.getByRole("tab", { name: "Live games" })).toBeSelected();
  expect(onDone).not.toHaveBeenCalled();

  await press("Get started");
  await press("Skip");
  expect(onDone).toHaveBeenCalledTimes(1);
});

test("a dot leads to its page, and any page can be skipped", async () => {
  const onDone = jest.fn();
  render(<FeatureIntroScreen onDone={onDone} />);
  await press("Suggest", "tab");
  expect(screen.getByText("4 of 5")).toBeOnTheScreen();
  await press("Skip");
  expect(onDone).toHaveBeenCalledTimes(1);
});

test("the phone's bars are left free once", () => {
  const insets = { top: 24, right: 0, bottom: 10, left: 0 };
  render(
    <SafeAreaInsetsContext value={insets}>
      <FeatureIntroScreen onDone={jest.fn()} />
    </SafeAreaInsetsContext>,
  );
  const [page] = screen.UNSAFE_getAllByType(ScrollView);
  const edges = { paddingTop: 0, paddingBottom: 6 };
  expect(StyleSheet.flatten(page.props.contentContainerStyle)).toMatchObject(edges);
});

test("the games change while their page is current, and stay where they stopped", async () => {
  const after = async (ms: number) => {
    await pass(ms);
    return screen.getByText(/^(Squats|Blink|Smile)$/).props.children;
  };
  render(<GameReel active reduceMotion={false} />);
  expect(await after(2399)).toBe("Squats");
  expect(await after(1)).toBe("Blink");
  for (const game of ["Smile", "Squats", "Blink"]) expect(await after(2400)).toBe(game);
  screen.rerender(<GameReel active={false} reduceMotion={false} />);
  expect(await after(5000)).toBe("Blink");
  screen.rerender(<GameReel active reduceMotion />);
  expect(await after(5000)).toBe("Blink");
});
