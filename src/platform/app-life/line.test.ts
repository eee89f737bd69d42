import { askLineBy, doubtLine, onLineBack } from "./line";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("without a line one question asks for all, every few seconds, and all hear of its answer", async () => {
  let isThere = true;
  const ask = jest.fn(async () => isThere);
  const hear = jest.fn();
  const stops = [askLineBy(ask), onLineBack(hear)];

  // What fails beside a server that answers is at fault itself, and must not bring about its own next try.
  void doubtLine();
  await jest.advanceTimersByTimeAsync(60_000);
  expect([ask, hear].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);

  isThere = false;
  for (let failed = 0; failed < 20; failed += 1) {
    void doubtLine();
    await jest.advanceTimersByTimeAsync(3000);
  }
  expect(ask.mock.calls.length).toBeLessThanOrEqual(22);
  isThere = true;
  await jest.advanceTimersByTimeAsync(3000);
  expect(hear).toHaveBeenCalledTimes(1);
  for (const stop of stops) stop();
});
