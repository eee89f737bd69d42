import { createDeeds } from "./deeds";
import { ApiError } from "./http/api-error";
import { forgetKept } from "./kept";
import { createMakings } from "./makings";
import { dice, walkSeeds } from "./testing";

const session = { apiBaseUrl: "", deviceKey: "somebody" };

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  forgetKept();
});

/** Calls that take up to 3 s each way, are refused, or get lost there or back. */
function slowCalls(roll: () => number) {
  const network = { isCalm: false };
  const wait = () =>
    new Promise<void>((done) => setTimeout(done, network.isCalm ? 1 : roll() * 3000));
  const call = async <Answer>(act: () => Answer): Promise<Answer> => {
    const fate = network.isCalm ? 1 : roll();
    await wait();
    if (fate < 0.2) throw new TypeError("Never arrived");
    if (fate < 0.3) throw new ApiError(409, "Not now");
    const answer = act();
    await wait();
    if (fate < 0.5) throw new ApiError(502, "Never answered");
    return answer;
  };
  return { network, call };
}

const spendings = createDeeds<number>();

test.each(walkSeeds())(
  "walk %i: amounts are spent as often as they were meant, whatever they are",
  async (seed) => {
    const roll = dice(seed);
    const { network, call } = slowCalls(roll);
    /** On the server, and as the screen has it. */
    let spent = 0;
    let shown = 0;
    let told = 0;
    const place = spendings(session, "purse");
    /** Whoever comes back does it in a new form, which knows nothing of the last one. */
    const spend = (amount: number) =>
      place.once({
        what: { amount },
        before: () => shown,
        look: () => call(() => spent),
        send: (sent) =>
          call(() => {
            spent += sent.amount;
            return spent;
          }),
        find: (now, before) => (now >= before + amount ? now : null),
        onDone(now) {
          told += amount;
          shown = now;
        },
      });
    const read = async () => {
      const now = await call(() => spent);
      // An older answer may come later.
      shown = Math.max(shown, now);
      place.hear(now);
    };
    for (let step = 0; step < 30; step++) {
      const isSpending = roll() < 0.7;
      void (isSpending ? spend(1 + Math.floor(roll() * 3)) : read()).catch(() => {});
      await jest.advanceTimersByTimeAsync(roll() < 0.35 ? 0 : roll() * 5000);
    }
    await jest.advanceTimersByTimeAsync(200_000);
    network.isCalm = true;
    void spend(1);
    await jest.advanceTimersByTimeAsync(100);
    expect(spent).toBeGreaterThan(0);
    expect(told).toBe(spent);
  },
);

interface Note {
  id: number;
  text: string;
}

/** Somebody keeps notes, some of which read the same, and corrects what couldn't be sent. */
test.each(walkSeeds())("walk %i: each note is there as often as it was told", async (seed) => {
  const notes = createMakings<Note>()(session, "notes");
  const roll = dice(seed);
  const { network, call } = slowCalls(roll);
  /** On the server, the newest first; `listed` is what the screen has of it. */
  let kept: Note[] = [];
  let listed: readonly Note[] | undefined = kept;
  let text = "a";
  const told: string[] = [];
  const mistaken: string[] = [];
  const press = async () => {
    const words = text;
    const note = await notes.once({
      what: words,
      before: () => listed,
      look: () => call(() => kept),
      send: (sent) =>
        call(() => {
          kept = [{ id: kept.length, text: sent }, ...kept];
          return kept[0] as Note;
        }),
      isIt: (one) => one.text === words,
      onDone: () => void told.push(words),
    });
    if (note.text !== words) mistaken.push(words);
  };
  const read = async () => {
    listed = await call(() => kept);
  };
  for (let step = 0; step < 30; step++) {
    const what = roll();
    if (what < 0.3) text = "abc".charAt(Math.floor(what * 10));
    void (what < 0.85 ? press() : read()).catch(() => {});
    await jest.advanceTimersByTimeAsync(roll() < 0.35 ? 0 : roll() * 5000);
  }
  await jest.advanceTimersByTimeAsync(200_000);
  network.isCalm = true;
  void press();
  await jest.advanceTimersByTimeAsync(100);
  expect(kept.length).toBeGreaterThan(0);
  expect(told.sort()).toEqual(kept.map((note) => note.text).sort());
  expect(mistaken).toEqual([]);
});

test("what is sent goes out at once, also while nobody can tell how things stand", async () => {
  const send = jest.fn(async (text: string) => text);
  const saying = createDeeds<string>()(session).once({
    what: "Hi",
    look: () => new Promise(() => {}),
    send,
    find: () => null,
  });
  await expect(saying).resolves.toBe("Hi");
});
