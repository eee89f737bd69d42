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
  "walk %i: what was spent is what was told, whatever the amounts",
  async (seed) => {
    const roll = dice(seed);
    const { network, call } = slowCalls(roll);
    /** On the server, and as the screen has it. */
    let spent = 0;
    let shown = 0;
    let told = 0;
    const place = spendings(session, "purse");
    const show = async (answer: Promise<number>) => {
      const now = await answer;
      // An older answer can come later.
      shown = Math.max(shown, now);
      return now;
    };
    /** Whoever comes back does it in a new form, which knows nothing of the last one. */
    const spend = (amount: number) =>
      place.once({
        what: { amount },
        before: () => shown,
        look: () => show(call(() => spent)),
        send(sent) {
          const add = () => {
            spent += sent.amount;
            return spent;
          };
          return show(call(add));
        },
        find: (now, before) => (now >= before + amount ? now : null),
        onDone() {
          told += amount;
        },
      });
    for (let step = 0; step < 100; step++) {
      if (roll() < 0.7) void spend(1 + Math.floor(roll() * 3)).catch(() => {});
      else void show(call(() => spent)).then(place.hear, () => {});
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

/**
 * Somebody keeps notes, some of which read the same, and presses again, or writes something else, where
 * that seems to have failed.
 */
test.each(walkSeeds())("walk %i: each note is there as often as it was meant", async (seed) => {
  const notes = createMakings<Note>()(session, "notes");
  const roll = dice(seed);
  const { network, call } = slowCalls(roll);
  /** On the server, the newest first; `listed` is what the screen has of it. */
  let kept: Note[] = [];
  let listed: readonly Note[] | undefined = kept;
  let text = "a";
  const meant: string[] = [];
  /** What wasn't told to be done yet. */
  const open = new Set<string>();
  const told: string[] = [];
  const mistaken: string[] = [];
  let underWay = "";
  const press = async () => {
    const words = text;
    // A form sends one thing at a time, but a double tap comes through.
    if (underWay && underWay !== words) return;
    if (!open.has(words)) meant.push(words);
    open.add(words);
    underWay = words;
    const note = await notes
      .once({
        what: words,
        before: () => listed,
        look: () => call(() => kept),
        send: (sent) =>
          call(() => {
            kept = [{ id: kept.length, text: sent }, ...kept];
            return kept[0] as Note;
          }),
        isIt: (one) => one.text === words,
        onDone() {
          open.delete(words);
          told.push(words);
        },
      })
      .finally(() => {
        underWay = "";
      });
    if (note.text !== words) mistaken.push(words);
  };
  const read = async () => {
    listed = await call(() => kept);
  };
  for (let step = 0; step < 100; step++) {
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
  expect(kept.map((note) => note.text).sort()).toEqual(told.sort());
  expect([...told, ...open].sort()).toEqual(meant.sort());
  expect(mistaken).toEqual([]);
});

test("what is sent goes out at once, also while nobody can tell how things stand", async () => {
  const send = jest.fn(async (text: string) => text);
  const sayings = createDeeds<string>();
  const press = () =>
    sayings(session).once({
      what: "Hi",
      look: () => new Promise(() => {}),
      send,
      find: () => null,
    });
  // The second tap of a double tap goes by the first.
  expect(await Promise.all([press(), press()])).toEqual(["Hi", "Hi"]);
  expect(send).toHaveBeenCalledTimes(1);
});

test("after a lost answer the same is done where nobody may look what has come of it", async () => {
  const send = jest.fn(async (text: string) => text);
  send.mockRejectedValueOnce(new ApiError(502, ""));
  const sayings = createDeeds<string>();
  const press = () =>
    sayings(session).once({
      what: "Hi",
      before: () => "",
      look: () => Promise.reject(new ApiError(403, "Not yours")),
      send,
      find: (now) => now || null,
    });
  await expect(press()).rejects.toMatchObject({ status: 502 });
  expect(await press()).toBe("Hi");
});
