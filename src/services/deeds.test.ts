import { createDeeds } from "./deeds";
import { ApiError } from "./http/api-error";
import { dice, walkSeeds } from "./testing";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const counting = createDeeds<number>();

test.each(walkSeeds())(
  "walk %i: what is told as done was done once, nothing else",
  async (seed) => {
    const roll = dice(seed);
    let count = 0;
    let isCalm = false;
    const call = async <Answer>(act: () => Answer): Promise<Answer> => {
      const wait = () => new Promise<void>((done) => setTimeout(done, isCalm ? 1 : roll() * 3000));
      const fate = isCalm ? 1 : roll();
      await wait();
      if (fate < 0.2) throw new TypeError("Never arrived");
      if (fate < 0.3) throw new ApiError(409, "Not now");
      const answer = act();
      await wait();
      if (fate < 0.5) throw new ApiError(502, "Never answered");
      return answer;
    };

    let shown = 0;
    let told = 0;
    /** Whoever comes back does it in a new form, which knows nothing of the last one. */
    const press = () =>
      counting("somebody", `walk ${seed}`).once({
        before: shown,
        look: () => call(() => count),
        send: () => call(() => ++count),
        find: (now, before) => (now > before ? now : null),
        onDone(now) {
          told += 1;
          shown = now;
        },
      });
    const read = async () => {
      const now = await call(() => count);
      counting("somebody", `walk ${seed}`).hear(now);
    };
    for (let step = 0; step < 30; step++) {
      void (roll() < 0.7 ? press() : read()).catch(() => {});
      await jest.advanceTimersByTimeAsync(roll() < 0.35 ? 0 : roll() * 5000);
    }
    await jest.advanceTimersByTimeAsync(60_000);
    isCalm = true;
    void press();
    await jest.advanceTimersByTimeAsync(100);
    expect(count).toBeGreaterThan(0);
    expect(told).toBe(count);
  },
);
