import { act, render, screen } from "@testing-library/react-native";
import { memo } from "react";
import { comeBack } from "../platform/testing";
import { clockFromDate } from "../words/local-instant";
import { Text } from "./text";
import { useLocalTime } from "./use-local-time";

const Clock = memo(function Clock({ at }: { at: string }) {
  return <Text>{useLocalTime(() => clockFromDate(new Date(at)))}</Text>;
});

test("a row that stays as it is tells its time in the zone that the phone has come to", async () => {
  render(<Clock at="2026-01-10T20:00:00Z" />);
  screen.getByText("20:00");
  jest.spyOn(Date.prototype, "getHours").mockReturnValue(1);
  jest.spyOn(Date.prototype, "getMinutes").mockReturnValue(30);
  await act(comeBack);
  screen.getByText("01:30");
});
