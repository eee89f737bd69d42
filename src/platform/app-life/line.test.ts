import { onLineBack, tellLine } from "./line";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("the line is back after some time without it, and not after each call that failed beside others", () => {
  const hear = jest.fn();
  const stop = onLineBack(hear);
  /** A second for each: whether a call got through. */
  const go = (...calls: boolean[]) => {
    for (const isThere of calls) {
      tellLine(isThere);
      jest.advanceTimersByTime(1000);
    }
  };
  tellLine(false);
  go(true);
  expect(hear).not.toHaveBeenCalled();
  go(false, false, true);
  expect(hear).toHaveBeenCalledTimes(1);
  // It must not bring about its own next try.
  go(false, false, true, true);
  expect(hear).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(30_000);
  go(true);
  expect(hear).toHaveBeenCalledTimes(2);
  stop();
});
