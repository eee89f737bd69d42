import { render, screen } from "@testing-library/react-native";
import { press } from "../../ui/testing";
import type { MarketingSlide } from "../wizard-step";
import { MarketingStep } from "./MarketingStep";

const SLIDES: MarketingSlide[] = [
  { id: "a", kicker: "suggest", title: "Like you", body: "Ideas", suggestions: ["you pick"] },
  { id: "b", kicker: "", title: "Anywhere", body: "Keyboard", suggestions: [] },
];

test("the slides are left by the last of them", async () => {
  const onFinished = jest.fn();
  await render(<MarketingStep slides={SLIDES} onFinished={onFinished} />);
  expect(screen.queryByRole("button", { name: "Back" })).toBeNull();
  expect(screen.queryByRole("button", { name: "Skip" })).toBeNull();
  expect(screen.getByText("Live Smart Tray")).toBeOnTheScreen();

  await press("Next");
  expect(screen.getByText("Step 2 / 2")).toBeOnTheScreen();
  expect(screen.getByText("Setup")).toBeOnTheScreen();
  expect(screen.queryByText("Live Smart Tray")).toBeNull();
  await press("Back");
  await press("Next");
  expect(onFinished).not.toHaveBeenCalled();
  await press("Continue");
  expect(onFinished).toHaveBeenCalledTimes(1);
});

test("a title of the step stands in place of the slides' own", async () => {
  const onSkip = jest.fn();
  await render(
    <MarketingStep slides={SLIDES} title="Hello" body="" onSkip={onSkip} onFinished={jest.fn()} />,
  );
  expect(screen.getByRole("heading", { name: "Hello" })).toBeOnTheScreen();
  expect(screen.getByText("Ideas")).toBeOnTheScreen();
  await press("Skip");
  expect(onSkip).toHaveBeenCalledTimes(1);
});
