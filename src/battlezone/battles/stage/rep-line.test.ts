import { ApiError } from "../../../services/http/api-error";
import { dice, walkSeeds } from "../../../services/testing";
import { createRepLine } from "./rep-line";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => new Promise<void>((done) => setTimeout(done, ms));

/** A fight of a minute, whose server is half a round trip away. `fate` tells how far a call comes. */
function fight(roundTrip: number, fate: () => "lost" | "unanswered" | "answered") {
  const end = Date.now() + 60_000;
  const server = { count: 0, calls: 0 };
  const call = async (write: () => void) => {
    const how = fate();
    await wait(roundTrip / 2);
    if (how === "lost") throw new TypeError("Network request failed");
    write();
    const { count } = server;
    await wait(roundTrip / 2);
    if (how === "unanswered") throw new TypeError("Network request failed");
    return count;
  };
  const onReporting = jest.fn();
  const line = createRepLine(0, {
    send: () =>
      call(() => {
        server.calls += 1;
        if (Date.now() <= end) server.count += 1;
      }),
    look: () => call(() => {}),
    onReporting,
    onFailure: () => {},
  });
  /** Does so many high knees, one every so many ms. */
  const lift = async (reps: number, every: number) => {
    for (let rep = 0; rep < reps; rep++) {
      line.add();
      await jest.advanceTimersByTimeAsync(every);
    }
  };
  return { server, line, lift, onReporting };
}

test.each([0, 500, 1000, 3000, 6000])(
  "at a round trip of %i ms all high knees count that were sent in time",
  async (roundTrip) => {
    const { server, lift, onReporting } = fight(roundTrip, () => "answered");
    await lift(65, 875);
    await jest.advanceTimersByTimeAsync(20_000);
    const inTime = Math.min(65, Math.floor((60_000 - roundTrip / 2) / 875) + 1);
    expect(server).toEqual({ count: inTime, calls: 65 });
    expect(onReporting).toHaveBeenLastCalledWith(false);
  },
);

test.each(walkSeeds())(
  "calls and answers that get lost: each rep counts once (%i)",
  async (seed) => {
    const roll = dice(seed);
    const { server, lift } = fight(300 + roll() * 1500, () => {
      const fate = roll();
      return fate < 0.06 ? "lost" : fate < 0.12 ? "unanswered" : "answered";
    });
    await lift(30, 900);
    await jest.advanceTimersByTimeAsync(30_000);
    expect(server).toEqual({ count: 30, calls: 30 });
  },
);

test("what the server refuses is told, and not sent again", async () => {
  const send = jest.fn().mockRejectedValueOnce(new ApiError(403, "You don't fight here."));
  const onFailure = jest.fn();
  const line = createRepLine(0, { send, look: async () => 0, onReporting: () => {}, onFailure });
  line.add();
  await jest.advanceTimersByTimeAsync(5000);
  expect(send).toHaveBeenCalledTimes(1);
  expect(onFailure).toHaveBeenLastCalledWith(expect.any(ApiError));
});

test("who has left the fight asks the server for nothing more, also when calls fail afterwards", async () => {
  const { line, lift } = fight(1000, () => "lost");
  await lift(3, 10);
  line.drop();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(jest.getTimerCount()).toBe(0);
});
