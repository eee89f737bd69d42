import { dice, walkSeeds } from "../../../services/testing";
import { createLiveRecord } from "./live-record";

/** A call that answers when the test says so. */
function answersLater() {
  const calls: ((value: { count: number }) => void)[] = [];
  const ask = () =>
    new Promise<{ count: number }>((answer) => {
      calls.push(answer);
    });
  return { ask, calls };
}

const settle = () => new Promise<void>((done) => setTimeout(done, 0));

test("what was read before a change never shows after it", async () => {
  const { ask, calls } = answersLater();
  const live = createLiveRecord({ count: 0 }, ask);
  const reading = live.refresh();
  const written = live.change(async () => ({ count: 2 }));
  await live.refresh();
  expect(calls).toHaveLength(1);
  await written;
  calls[0]?.({ count: 1 });
  await reading;
  expect(live.record.get()).toEqual({ count: 2 });
});

test("changes take turns, and one that fails stops no other", async () => {
  const live = createLiveRecord({ count: 0 }, async () => ({ count: 0 }));
  const { ask, calls } = answersLater();
  const first = live.change(ask);
  const second = live.change(() => Promise.reject(new Error("Full")));
  const third = live.change(async () => ({ count: live.record.get().count + 1 }));
  await settle();
  calls[0]?.({ count: 4 });
  await first;
  await expect(second).rejects.toThrow("Full");
  expect(await third).toEqual({ count: 5 });
});

test("of calls under way together the newest answer shows", async () => {
  const { ask, calls } = answersLater();
  const live = createLiveRecord({ count: 0 }, ask);
  const sent = [live.call(ask), live.refresh(), live.call(ask)];
  calls[1]?.({ count: 2 });
  await settle();
  expect(live.record.get()).toEqual({ count: 2 });
  calls[0]?.({ count: 1 });
  calls[2]?.({ count: 3 });
  await Promise.all(sent);
  expect(live.record.get()).toEqual({ count: 3 });
});

test("while the user counts, no read from an older copy takes back what others have counted", async () => {
  const live = createLiveRecord({ own: 0, others: 1 }, async () => ({ own: 0, others: 2 }));
  await live.call(async () => ({ own: 1, others: 3 }));
  await live.refresh();
  expect(live.record.get()).toEqual({ own: 1, others: 3 });
});

test("an answer that says the same changes nothing", async () => {
  const first = { count: 0 };
  const live = createLiveRecord(first, async () => ({ count: 0 }));
  await live.refresh();
  expect(live.record.get()).toBe(first);
});

/** A server with a count for the user and one for all others, whose reads are so many ms behind. */
function lateServer(lag: number, roll: () => number) {
  const now = { own: 0, others: 0, isIn: false };
  const past = [{ at: 0, value: { ...now } }];
  const change = (members: Partial<typeof now>) => {
    Object.assign(now, members);
    past.unshift({ at: Date.now(), value: { ...now } });
    return { ...now };
  };
  const answer = async (look: () => typeof now) => {
    await wait(roll() * 300);
    const value = look();
    await wait(roll() * 300);
    return value;
  };
  return {
    now,
    change,
    write: (next: () => Partial<typeof now>) => answer(() => change(next())),
    read: () => answer(() => past.find(({ at }) => at <= Date.now() - lag)?.value ?? now),
  };
}
const wait = (ms: number) => new Promise<void>((done) => setTimeout(done, ms));

test.each(walkSeeds())(
  "walk %i: reads that are behind undo nothing that was done, and hide nothing for long",
  async (seed) => {
    jest.useFakeTimers();
    const roll = dice(seed);
    const server = lateServer(roll() < 0.3 ? 0 : roll() * 4000, roll);
    const live = createLiveRecord({ ...server.now }, server.read);
    let isWriting = false;
    const write = (deed: () => Promise<unknown>) => async () => {
      if (isWriting) return;
      isWriting = true;
      await deed();
      isWriting = false;
    };
    const deeds = [
      write(() => live.change(() => server.write(() => ({ isIn: !server.now.isIn })))),
      write(() => live.call(() => server.write(() => ({ own: server.now.own + 1 })))),
      () => server.change({ others: server.now.others + 1 }),
      live.refresh,
    ];
    for (let step = 0; step < 200; step += 1) {
      void deeds[Math.floor(roll() * 8)]?.();
      await jest.advanceTimersByTimeAsync(roll() * 700);
      const { own, isIn } = server.now;
      if (!isWriting) expect(live.record.get()).toMatchObject({ own, isIn });
    }
    await jest.advanceTimersByTimeAsync(6000);
    void live.refresh();
    await jest.advanceTimersByTimeAsync(600);
    expect(live.record.get()).toEqual(server.now);
    jest.useRealTimers();
  },
);
