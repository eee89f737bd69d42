import { ApiError } from "../../../services/http/api-error";
import { dice, walkSeeds } from "../../../services/testing";
import { createRepLine } from "./rep-line";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => new Promise<void>((done) => setTimeout(done, ms));

/** How far a call comes. A server can fail before it has written something, and afterwards. */
type Fate = "lost" | "busy" | "unwritten" | "written" | "unanswered" | "answered";

/** A fight of a minute, whose server is half a round trip away. */
function fight(roundTrip: number, fate: (isRep: boolean) => Fate) {
  const end = Date.now() + 60_000;
  const server = { count: 0, calls: 0 };
  const call = async (write?: () => void) => {
    const how = fate(write !== undefined);
    await wait(roundTrip / 2);
    if (how === "lost") throw new TypeError("Network request failed");
    if (how === "busy") throw new ApiError(429, "Slow down");
    if (how !== "unwritten") write?.();
    const { count } = server;
    await wait(roundTrip / 2);
    if (how === "unwritten" || how === "written") throw new ApiError(500, "Out of order");
    if (how === "unanswered") throw new TypeError("Network request failed");
    return count;
  };
  const onFailure = jest.fn();
  const line = createRepLine(0, {
    send: () =>
      call(() => {
        server.calls += 1;
        if (Date.now() <= end) server.count += 1;
      }),
    look: () => call(),
    onFailure,
  });
  /** Does so many high knees, one every so many ms. */
  const lift = async (reps: number, every: number) => {
    for (let rep = 0; rep < reps; rep++) {
      line.add();
      await jest.advanceTimersByTimeAsync(every);
    }
  };
  return { server, line, lift, onFailure };
}

test.each([0, 500, 1000, 3000, 6000])(
  "at a round trip of %i ms all high knees count that were sent in time",
  async (roundTrip) => {
    const { server, lift } = fight(roundTrip, () => "answered");
    await lift(65, 875);
    await jest.advanceTimersByTimeAsync(20_000);
    const inTime = Math.min(65, Math.floor((60_000 - roundTrip / 2) / 875) + 1);
    expect(server).toEqual({ count: inTime, calls: 65 });
  },
);

test.each(walkSeeds())(
  "calls and answers that get lost, and no line until 6 s before the end or earlier: each rep counts once (%i)",
  async (seed) => {
    const roll = dice(seed);
    const start = Date.now();
    const gone = start + roll() * 54_000;
    const back = Math.min(gone + roll() * 15_000, start + 54_000);
    const faults = ["lost", "unwritten", "written", "unanswered"] as const;
    const { server, lift, onFailure } = fight(300 + roll() * 500, () => {
      const now = Date.now();
      if (now >= gone && now < back) return "lost";
      const isCalm = now > start + 48_000;
      return (!isCalm && faults[Math.floor(roll() * 30)]) || "answered";
    });
    await lift(60, 900);
    await jest.advanceTimersByTimeAsync(30_000);
    expect(server).toEqual({ count: 60, calls: 60 });
    expect(onFailure).toHaveBeenLastCalledWith(null);
  },
);

test("what the server refuses is told, and not sent again", async () => {
  const send = jest.fn().mockRejectedValueOnce(new ApiError(403, "You don't fight here."));
  const onFailure = jest.fn();
  const line = createRepLine(0, { send, look: async () => 0, onFailure });
  line.add();
  await jest.advanceTimersByTimeAsync(5000);
  expect(send).toHaveBeenCalledTimes(1);
  expect(onFailure).toHaveBeenLastCalledWith(expect.any(ApiError));
});

test("a server that takes no reps is told of, isn't flooded, and hears of all once it does", async () => {
  let isBroken = true;
  let calls = 0;
  const { server, lift, onFailure } = fight(100, (isRep) => {
    calls += 1;
    return isRep && isBroken ? "unwritten" : "answered";
  });
  await lift(5, 900);
  await jest.advanceTimersByTimeAsync(7500);
  expect(onFailure).toHaveBeenLastCalledWith(expect.any(ApiError));
  expect(calls).toBeLessThan(20);
  isBroken = false;
  await jest.advanceTimersByTimeAsync(5000);
  expect(server.count).toBe(5);
  expect(onFailure).toHaveBeenLastCalledWith(null);
});

test.each([
  ["comes back 2 s before the end", 58_000, 10],
  ["stays away", 90_000, 0],
])("without a line for 12 s and more, which %s", async (_, backAfter, heard) => {
  const back = Date.now() + backAfter;
  const { server, lift } = fight(300, () => (Date.now() < back ? "lost" : "answered"));
  await jest.advanceTimersByTimeAsync(45_700);
  await lift(10, 1200);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(server.count).toBe(heard);
});

test("a server that takes few at once hears of all, and refuses hardly any", async () => {
  const back = Date.now() + 12_000;
  let taken: number[] = [];
  let refused = 0;
  const { server, lift } = fight(300, () => {
    const now = Date.now();
    if (now < back) return "lost";
    taken = taken.filter((at) => now - at < 1000);
    if (taken.length >= 6) {
      refused += 1;
      return "busy";
    }
    taken.push(now);
    return "answered";
  });
  await lift(20, 900);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(server).toEqual({ count: 20, calls: 20 });
  expect(refused).toBeLessThan(6);
});

test.each([
  ["waits for the last rep", 1000, 1000, 1],
  ["is kept no longer than that by a server out of reach", 60_000, 5000, 0],
])("who leaves %s", async (_, roundTrip, keptMs, heard) => {
  const { server, line } = fight(roundTrip, () => "answered");
  line.add();
  const onClosed = jest.fn();
  void line.close(5000).then(onClosed);
  await jest.advanceTimersByTimeAsync(keptMs - 1);
  expect(onClosed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(onClosed).toHaveBeenCalled();
  expect(server.count).toBe(heard);
});

test("who has left the fight asks the server for nothing more, also when calls fail afterwards", async () => {
  const { line, lift } = fight(1000, () => "lost");
  await lift(3, 10);
  line.drop();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(jest.getTimerCount()).toBe(0);
});
