/*
 * Checks by a movable clock that volts come back on a new day, and at most once on it, while pulse
 * stays spent.
 */
import { accountAt } from "./accounts";
import { balancesOf } from "./balances";
import { DAY, HOUR } from "./clock";
import { createWorld } from "./world";

test("an empty purse is filled once a day, pulse never", () => {
  const world = createWorld(() => Date.parse("2026-03-05T09:00:00Z"), 0);
  const account = accountAt(world, "leo@kiru.example");
  // Works because `balancesOf` returns the stored object itself, not a copy.
  const spendAll = () => Object.assign(balancesOf(world, account), { volts: 0, pulse: 0 });

  spendAll();
  world.clock.advance(6 * HOUR);
  expect(balancesOf(world, account)).toMatchObject({ volts: 0, refilledOn: "2026-03-05" });
  world.clock.advance(DAY);
  expect(balancesOf(world, account)).toMatchObject({
    volts: 20,
    pulse: 0,
    refilledOn: "2026-03-06",
  });
  // The refill has already set `refilledOn` to this day, so a second empty purse stays empty.
  spendAll();
  expect(balancesOf(world, account).volts).toBe(0);
});
