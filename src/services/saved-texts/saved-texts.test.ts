import { ApiError } from "../http/api-error";
import { readNow, type ServerKey, writeNow } from "../server-data/changes";
import { dice, walkSeeds } from "../testing";
import { fieldText, hasWords } from "./edit";
import { editsAt, forgetEdits, type Texts } from "./saved-texts";

type Field = "notes" | "name";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  forgetEdits();
});

/** A server with one record, as far away as it is said to be. */
function startRecord(held: Texts<Field>) {
  const record = { ...held };
  const network = { wait: async () => {}, isLost: () => 0 as 0 | 1 | 2 };
  const shown = { ...held };
  let [heard, newest] = [0, 0];
  const call = async (changed: Partial<Texts<Field>> = {}): Promise<Texts<Field>> => {
    const lost = network.isLost();
    await network.wait();
    if (lost === 1) throw new TypeError("Never arrived");
    const told = { ...Object.assign(record, changed) };
    heard += 1;
    const turn = heard;
    await network.wait();
    if (lost === 2) throw new TypeError("Never answered");
    // No older answer takes a newer one's place.
    if (turn > newest) Object.assign(shown, told);
    newest = Math.max(turn, newest);
    return told;
  };
  const server = {
    read: () => call(),
    write: call,
    values: ["name" as const],
  };
  return { record, shown, network, server };
}

test("only what was changed is sent, and others' words stay", async () => {
  const { record, server } = startRecord({ notes: "Likes tea", name: "Asha" });
  const write = jest.spyOn(server, "write");
  const texts = editsAt<Field>(["key", "somebody"]);
  texts.type("notes", "Likes tea", "Likes tea, calls late");
  record.notes = "Old friend. Likes tea";
  record.name = "Asha M";

  await texts.save(server);

  expect(write.mock.calls.map(([changed]) => changed)).toEqual([
    { notes: "Old friend. Likes tea, calls late" },
  ]);
  expect([record.name, texts.get()]).toEqual(["Asha M", { notes: undefined }]);
});

test("a text is saved also where the server doesn't tell what it holds", async () => {
  const { record, server } = startRecord({ notes: "Likes tea", name: "Asha" });
  const texts = editsAt<Field>(["key", "untold"]);
  texts.type("notes", "Likes tea", "Likes tea, calls late");
  const read = () => Promise.reject(new ApiError(403, "Not today"));
  const write = jest.spyOn(server, "write");
  await texts.save({ ...server, read, saved: { notes: "Likes tea", name: "Asha" } });
  expect(record).toEqual({ notes: "Likes tea, calls late", name: "Asha" });
  expect(write).toHaveBeenCalledWith({ notes: record.notes }, record);
});

test("a text that is saved again and again reads as typed where the server's reads are behind", async () => {
  const { record, server } = startRecord({ notes: "", name: "Asha" });
  const past: Texts<Field>[] = [{ ...record }];
  const key: ServerKey = ["key", "often saved"];
  const lagging: typeof server = {
    ...server,
    read: () => readNow(key, async () => past.at(-3) ?? { notes: "", name: "Asha" }),
    write: (...texts) => writeNow(key, () => server.write(...texts)),
  };
  const texts = editsAt<Field>(["key", "often saved"]);
  for (const typed of ["Ask Diya", "Ask Diya and Zoya", "Ask Diya and Zoya about it", "Ask them"]) {
    texts.type("notes", (await lagging.read()).notes, typed);
    await texts.save(lagging);
    past.push({ ...record });
    expect([record.notes, (await lagging.read()).notes]).toEqual([typed, typed]);
    await jest.advanceTimersByTimeAsync(1000);
  }
});

test.each([
  ["a word twice", "yes", "yes yes"],
  ["another order", "tea Hampi", "Hampi tea"],
  ["lines", "tea Hampi", "tea\nHampi"],
])("a save that never arrived is made up for, also when it only has %s", async (_, held, typed) => {
  const { record, server } = startRecord({ notes: held, name: "" });
  const texts = editsAt<Field>([`lost ${typed}`]);
  texts.type("notes", held, typed);
  const lost = jest.spyOn(server, "write").mockRejectedValueOnce(new Error("Never arrived"));
  await texts.save(server).catch(() => {});
  expect([lost.mock.calls.length, record.notes]).toEqual([1, held]);

  await texts.save(server);
  expect(record.notes).toBe(typed);
});

test.each([
  ["finds no way", new TypeError("Network request failed"), 3],
  ["is refused", new ApiError(403, "Not yours"), 1],
])(
  "a save that %s is told at once, and goes on unless the server says no",
  async (_, failure, tries) => {
    const { record, server } = startRecord({ notes: "", name: "" });
    const texts = editsAt<Field>(["key", `told ${tries}`]);
    texts.type("notes", "", "Likes tea");
    const write = jest.spyOn(server, "write");
    for (const _ of ["once", "twice"]) write.mockRejectedValueOnce(failure);
    await expect(texts.save(server)).rejects.toBe(failure);
    expect(texts.get().notes?.failure).toBe(failure);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(write).toHaveBeenCalledTimes(tries);
    expect([record.notes, texts.get().notes?.failure]).toEqual(
      tries > 1 ? ["Likes tea", undefined] : ["", failure],
    );
  },
);

test("a save that never arrived isn't taken for what others have written in similar words", async () => {
  const { record, server } = startRecord({ notes: "Likes tea", name: "" });
  const texts = editsAt<Field>(["key", "alike"]);
  texts.type("notes", "Likes tea", "Loves mangoes");
  jest.spyOn(server, "write").mockRejectedValueOnce(new Error("Never arrived"));
  await texts.save(server).catch(() => {});
  record.notes = "Loves the sea";
  texts.hear(record, server.values);
  expect(texts.get().notes?.typed).toBe("Loves mangoes");
});

test("a name that somebody else has changed in the same way isn't taken for the user's", async () => {
  const { server } = startRecord({ notes: "", name: "Asha Menon" });
  const texts = editsAt<Field>(["key", "namesakes"]);
  texts.type("name", "Asha Menon", "Asha");
  jest.spyOn(server, "write").mockRejectedValueOnce(new Error("Never arrived"));
  await texts.save(server).catch(() => {});
  expect(fieldText(texts.get().name, "Asha Rao")).toBe("Asha");
  expect(fieldText(texts.get().name, "Asha")).toBe("Asha");
});

test("what is typed on during a save waits for the next one", async () => {
  const { record, server } = startRecord({ notes: "", name: "Asha" });
  const texts = editsAt<Field>(["key", "typist"]);
  texts.type("name", "Asha", "Ash");
  const saving = texts.save(server);
  texts.type("name", "Asha", "Ashle");
  texts.type("notes", "", "Likes tea");
  expect(await saving).toBe(false);
  expect(record).toEqual({ notes: "", name: "Ash" });
  expect(texts.get().name?.typed).toBe("Ashle");
  expect(await texts.save(server)).toBe(true);
  expect(record).toEqual({ notes: "Likes tea", name: "Ashle" });
});

test("what others have written joins a text when it is saved, and never while it is typed", async () => {
  const { record, server } = startRecord({ notes: "Tea", name: "" });
  const texts = editsAt<Field>(["key", "joining"]);
  texts.type("notes", "Tea", "Tea, late");
  record.notes = "Old friend. Tea";
  const saving = texts.save(server);
  texts.type("notes", "Tea", "Tea, late, wi");
  await saving;
  expect([record.notes, texts.get().notes?.typed]).toEqual([
    "Old friend. Tea, late",
    "Tea, late, wi",
  ]);
  texts.type("notes", record.notes, "Tea, late, with milk");
  await texts.save(server);
  expect([record.notes, texts.get().notes]).toEqual([
    "Old friend. Tea, late, with milk",
    undefined,
  ]);
});

test("a blank at the end outlives its save, also where others have written beside it", async () => {
  const { record, shown, server } = startRecord({ notes: "Tea", name: "" });
  const texts = editsAt<Field>(["key", "blank"]);
  const field = () => fieldText(texts.get().notes, shown.notes);
  texts.type("notes", shown.notes, "Tea, late ");
  expect(await texts.save(server)).toBe(true);
  expect([record.notes, field()]).toEqual(["Tea, late", "Tea, late "]);

  record.notes = "Old friend. Tea, late";
  await server.read();
  expect(field()).toBe("Old friend. Tea, late ");
  texts.type("notes", shown.notes, `${field()}at night`);
  await texts.save(server);
  expect(record.notes).toBe("Old friend. Tea, late at night");
});

test("a second press writes no name again that the first one has saved", async () => {
  const { record, shown, network, server } = startRecord({ notes: "", name: "Asha" });
  network.wait = () => new Promise((done) => setTimeout(done, 100));
  const texts = editsAt<Field>(["key", "twice"]);
  texts.type("name", "Asha", "Bo");
  const first = texts.save(server);
  await jest.advanceTimersByTimeAsync(250);
  texts.type("notes", "", "Likes tea");
  const second = texts.save(server);
  await jest.advanceTimersByTimeAsync(200);
  record.name = "Cy";
  texts.type("name", shown.name, "Di");
  await jest.advanceTimersByTimeAsync(1000);
  await Promise.all([first, second]);
  expect([record.name, texts.get().name?.typed]).toEqual(["Cy", "Di"]);
});

test("what was typed goes with the sign-out, also when a save ends later", async () => {
  const { server } = startRecord({ notes: "", name: "" });
  const texts = editsAt<Field>(["key", "somebody"]);
  texts.type("notes", "", "Mine");
  const saving = texts.save(server);
  forgetEdits();
  await saving;
  expect(texts.get()).toEqual({});
});

test("Back drops what was never given to Save, and nothing else", async () => {
  const { record, server } = startRecord({ notes: "Likes tea", name: "Asha" });
  const texts = editsAt<Field>(["key", "back"]);
  texts.type("notes", "Likes tea", "");
  texts.leave();
  expect(texts.get().notes).toBeUndefined();

  texts.type("name", "Asha", "Ash");
  jest.spyOn(server, "read").mockRejectedValueOnce(new Error("Never answered"));
  await texts.save(server).catch(() => {});
  texts.type("name", "Asha", "Ashle");
  texts.leave();
  expect(texts.get().name?.typed).toBe("Ash");
  await texts.save(server);
  expect(record).toEqual({ notes: "Likes tea", name: "Ash" });
});

test.each([
  ["never reached the server", [1]],
  ["has lost its answer", [0, 2, 1]],
] as const)(
  "a text that is put back after its save %s is what the server holds",
  async (_, lost) => {
    const { record, network, server } = startRecord({ notes: "Likes tea", name: "Asha" });
    const texts = editsAt<Field>(["key", `put back ${lost}`]);
    texts.type("name", "Asha", "Oops");
    let calls = 0;
    network.isLost = () => lost[calls++] ?? 0;
    await expect(texts.save(server)).rejects.toThrow("Never");
    texts.type("name", "Asha", "Asha");
    await jest.advanceTimersByTimeAsync(60_000);
    expect([record.name, texts.get().name]).toEqual(["Asha", undefined]);
  },
);

test("a save that has arrived without an answer is over once the server's texts tell so", async () => {
  const { record, shown, network, server } = startRecord({ notes: "Likes tea", name: "Asha" });
  const texts = editsAt<Field>(["key", "arrived"]);
  texts.type("notes", "Likes tea", "Likes tea, calls late");
  texts.type("name", "Asha", "Ash");
  const lost = [0, 2] as const;
  let calls = 0;
  network.isLost = () => lost[calls++] ?? 0;
  await texts.save(server).catch(() => {});
  record.notes = `Old friend. ${record.notes}`;
  await server.read();
  texts.hear(shown, server.values);
  expect(Object.values(texts.get()).filter(Boolean)).toEqual([]);

  // What is changed elsewhere from now on is newer.
  record.name = "Cy";
  await texts.save(server);
  expect(record).toEqual({ notes: "Old friend. Likes tea, calls late", name: "Cy" });
});

test.each(walkSeeds())("walk %i: everybody's words are saved once", async (seed) => {
  const roll = dice(seed);
  const { record, shown, network, server } = startRecord({ notes: "begun", name: "Asha" });
  network.wait = async () => new Promise((done) => setTimeout(done, roll() * 3000));
  network.isLost = () => (roll() < 0.12 ? 1 : roll() < 0.1 ? 2 : 0);
  const texts = editsAt<Field>([`walk ${seed}`]);
  // Where a word stands beside somebody else's new one, taking it away doesn't count.
  const takesBack = seed % 2 === 0;
  const addTo = (text: string, word: string, isAtEnd: boolean) =>
    isAtEnd ? `${text} ${word}` : `${word} ${text}`;
  const others = ["begun"];
  let typed = { words: [] as string[], name: "Asha" };
  let given = typed;
  // Who has typed a blank goes on right behind it.
  let blank = "";
  const save = () => {
    given = typed;
    return texts.save(server).catch(() => false);
  };

  for (let step = 0; step < 40; step += 1) {
    const what = roll();
    const word = `w${step}`;
    const field = fieldText(texts.get().notes, shown.notes);
    const [last] = typed.words.slice(-1);
    if (what < 0.08 && takesBack && last) {
      const without = field.replace(new RegExp(`\\b${last}\\b`), "");
      texts.type("notes", shown.notes, without.replace(/ +/g, " ").trim());
      blank = "";
      typed = { ...typed, words: typed.words.slice(0, -1) };
    } else if (what < 0.4) {
      const isAtEnd = takesBack || roll() < 0.5;
      const text = blank && isAtEnd ? field + word : addTo(field, word, isAtEnd);
      blank = isAtEnd && roll() < 0.5 ? " " : "";
      texts.type("notes", shown.notes, text + blank);
      typed = { ...typed, words: [...typed.words, word] };
    } else if (what < 0.5) {
      texts.type("name", shown.name, word);
      typed = { ...typed, name: word };
    } else if (what < 0.7) void save();
    else if (what < 0.8) {
      void server.read().then(
        () => texts.hear(shown, server.values),
        () => {},
      );
    } else if (what < 0.85) {
      // Whoever has taken all back since a save wants neither: what has arrived of it can't be foretold.
      const { notes } = texts.get();
      if (notes && notes.typed === notes.base) continue;
      texts.leave();
      blank = "";
      typed = given;
    } else {
      const isAtEnd = !takesBack && roll() < 0.5;
      others.push(word);
      // The server has no versions: who writes between a save's look and its writing is lost.
      void texts.inTurn(async () => {
        record.notes = addTo(record.notes, word, isAtEnd);
      });
    }
    await jest.advanceTimersByTimeAsync(roll() < 0.35 ? 0 : roll() * 2500);
  }

  await jest.advanceTimersByTimeAsync(600_000);
  network.isLost = () => 0;
  void save();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(record.notes.split(/\s+/).sort()).toEqual([...others, ...typed.words].sort());
  const left = Object.values(texts.get()).filter((edit) => edit && hasWords(edit));
  expect([record.name, left]).toEqual([typed.name, []]);
});

test.each(walkSeeds())(
  "walk %i: a name that was put back before Back is never sent",
  async (seed) => {
    const roll = dice(seed);
    const { record, shown, network, server } = startRecord({ notes: "", name: "Asha" });
    network.wait = async () => new Promise((done) => setTimeout(done, roll() * 3000));
    network.isLost = () => (roll() < 0.25 ? 1 : roll() < 0.25 ? 2 : 0);
    const texts = editsAt<Field>([`put back ${seed}`]);
    const unwanted = new Set<string>();
    const sentAnyway: string[] = [];
    const write = (changed: Partial<Texts<Field>>) => {
      if (changed.name && unwanted.has(changed.name)) sentAnyway.push(changed.name);
      return server.write(changed);
    };
    const save = () => void texts.save({ ...server, write }).catch(() => false);

    for (let step = 0; step < 40; step += 1) {
      const what = roll();
      const { name } = texts.get();
      if (what < 0.2) texts.type("name", shown.name, `name ${step}`);
      else if (what < 0.4) texts.type("notes", shown.notes, `note ${step}`);
      else if (what < 0.65) save();
      else if (what < 0.75 && name && name.typed !== name.base) {
        texts.type("name", shown.name, name.base);
        texts.leave();
        unwanted.add(name.given).add(name.typed).delete(name.base);
      }
      await jest.advanceTimersByTimeAsync(roll() < 0.35 ? 0 : roll() * 4000);
    }

    await jest.advanceTimersByTimeAsync(600_000);
    network.isLost = () => 0;
    const name = fieldText(texts.get().name, record.name);
    save();
    await jest.advanceTimersByTimeAsync(60_000);
    expect([record.name, texts.get().name, sentAnyway]).toEqual([name, undefined, []]);
  },
);
