import { act, render, screen } from "@testing-library/react-native";
import { AppState } from "react-native";
import { weekDayClock } from "../words/week-day-clock";
import { OnScreen } from "./on-screen";
import { pass } from "./testing";
import { Text } from "./text";
import { useNow } from "./use-now";

const Start = () => <Text>{weekDayClock(new Date(2026, 5, 11, 14).toISOString(), useNow())}</Text>;

test("the words of a page that stays open come right at midnight, at a return, and when it shows again", async () => {
  const hearing = jest.spyOn(AppState, "addEventListener");
  jest.setSystemTime(new Date(2026, 5, 10, 23, 59, 30));
  const page = (isShown: boolean) => (
    <OnScreen value={isShown}>
      <Start />
    </OnScreen>
  );
  render(page(true));
  screen.getByText(/^Tomorrow, 2:00/);
  await pass(30_000);
  screen.getByText(/^Today, 2:00/);

  // No timer runs while another app is in front.
  jest.setSystemTime(new Date(2026, 5, 12, 8));
  act(() => {
    for (const [event, hear] of hearing.mock.calls) if (event === "change") hear("active");
  });
  screen.getByText(/^Jun 11, 2:00/);

  screen.rerender(page(false));
  expect(jest.getTimerCount()).toBe(0);
  jest.setSystemTime(new Date(2026, 5, 10, 8));
  screen.rerender(page(true));
  screen.getByText(/^Tomorrow, 2:00/);
});
