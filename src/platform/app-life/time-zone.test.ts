import { AppState } from "react-native";

test("at a return the engine is asked for a day of its own before anybody else hears of it", () => {
  const listen = jest.spyOn(AppState, "addEventListener");
  const getHours = jest.spyOn(Date.prototype, "getHours");
  const { onReturn } = require("./app-return") as typeof import("./app-return");
  const days: number[] = [];
  onReturn(() => days.push(Number(getHours.mock.contexts.at(-1))));

  const tell = (state: "background" | "active") => {
    for (const [event, hear] of listen.mock.calls) if (event === "change") hear(state);
  };
  for (let visit = 0; visit < 50; visit += 1) {
    tell("background");
    tell("active");
  }
  expect(getHours).toHaveBeenCalledTimes(50);
  expect(new Set(days).size).toBe(50);
});
