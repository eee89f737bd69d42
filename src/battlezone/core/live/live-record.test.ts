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

test("an answer that says the same changes nothing", async () => {
  const first = { count: 0 };
  const live = createLiveRecord(first, async () => ({ count: 0 }));
  await live.refresh();
  expect(live.record.get()).toBe(first);
});
