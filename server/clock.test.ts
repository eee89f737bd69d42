/*
 * Held at 1000 and advanced by 20, the clock reads 1020 although real time moved 500.
 */
import { createClock } from "./clock";

test("a clock that is held moves by hand alone, and goes on from there", () => {
  let time = 1000;
  const clock = createClock(() => time);
  clock.hold(true);
  time += 500;
  clock.advance(20);
  expect(clock.now()).toBe(1020);
  clock.set(2000);
  clock.hold(false);
  time += 5;
  expect(clock.now()).toBe(2005);
});
