import { AppState } from "react-native";

/** The engine remembers so many stretches of days, and takes what lies as near to one for a part of it. */
const REMEMBERED = 32;
const NEAR_MS = 19 * 24 * 60 * 60 * 1000;

test("at a return the engine is made to forget its days before anybody else hears of it", () => {
  const listen = jest.spyOn(AppState, "addEventListener");
  const getHours = jest.spyOn(Date.prototype, "getHours");
  const { onReturn } = require("./app-return") as typeof import("./app-return");
  let days: number[] = [];
  onReturn(() => {
    days = getHours.mock.contexts.map(Number).sort((one, other) => one - other);
  });

  for (const state of ["background", "active"]) {
    for (const [event, hear] of listen.mock.calls) if (event === "change") hear(state as "active");
  }
  const lookedUp = days.filter((day, at) => day - (days[at - 1] ?? Date.now()) > NEAR_MS);
  expect(lookedUp.length).toBeGreaterThan(REMEMBERED);
});
