import { type FightWindow, isInFightWindow } from "./fight-window";

const HOUR = 3_600_000;
const now = new Date(2026, 2, 1, 20).getTime();
const fight = (startedAgo: number, endedAgo: number, status: "open" | "ended" = "open") => ({
  status,
  starts_at: new Date(now - startedAgo * HOUR).toISOString(),
  ends_at: new Date(now - endedAgo * HOUR).toISOString(),
});

test.each<[string, ReturnType<typeof fight>, FightWindow[]]>([
  ["one that is on", fight(1, -1), ["live", "recent", "day:2026-03-01"]],
  ["one that began seven hours ago", fight(7, 5, "ended"), ["recent", "day:2026-03-01"]],
  ["one late this evening", fight(-3.5, -4), ["live", "day:2026-03-01"]],
  ["one without a start", { ...fight(1, 0), starts_at: "" }, []],
])("%s shows where it belongs", (_, battle, windows) => {
  const all: FightWindow[] = ["live", "recent", "day:2026-03-01", "day:2026-03-02"];
  expect(all.filter((window) => isInFightWindow(battle, window, new Date(now)))).toEqual(windows);
});
