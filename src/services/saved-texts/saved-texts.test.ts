import { dice, walkSeeds } from "../testing";
import { fieldText } from "./edit";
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
  const call = async <Answer>(act: () => Answer): Promise<Answer> => {
    const lost = network.isLost();
    await network.wait();
    if (lost === 1) throw new Error("Never arrived");
    const answer = act();
    await network.wait();
    if (lost === 2) throw new Error("Never answered");
    return answer;
  };
  const shown = { ...held };
  const show = (told: Texts<Field>) => Object.assign(shown, told);
  const server = {
    read: async () => show(await call(() => ({ ...record }))),
    write: async (changed: Partial<Texts<Field>>) =>
      show(await call(() => ({ ...Object.assign(record, changed) }))),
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

test("a name that somebody else has changed in the same way isn't taken for the user's", async () => {
  const { server } = startRecord({ notes: "", name: "Asha Menon" });
  const texts = editsAt<Field>(["key", "namesakes"]);
  texts.type("name", "Asha Menon", "Asha");
  jest.spyOn(server, "write").mockRejectedValueOnce(new Error("Never arrived"));
  await texts.save(server).catch(() => {});
  expect(fieldText(texts.get().name, "Asha Rao")).toBe("Asha");
  expect(fieldText(texts.get().name, "Asha")).toBe("Asha");
});

test("a name that is typed on during a save waits for the next one", async () => {
  const { record, server } = startRecord({ notes: "", name: "Asha" });
  const texts = editsAt<Field>(["key", "typist"]);
  texts.type("name", "Asha", "Ash");
  const saving = texts.save(server);
  texts.type("name", "Asha", "Ashle");
  texts.type("notes", "", "Likes tea");
  expect(await saving).toBe(false);
  expect(record).toEqual({ notes: "Likes tea", name: "Ash" });
  expect(texts.get().name?.typed).toBe("Ashle");
  expect(await texts.save(server)).toBe(true);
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

test.each(walkSeeds())("walk %i: everybody's words are saved once", async (seed) => {
  const roll = dice(seed);
  const { record, shown, network, server } = startRecord({ notes: "begun", name: "Asha" });
  network.wait = () => new Promise((done) => setTimeout(done, roll() * 3000));
  network.isLost = () => (roll() < 0.12 ? 1 : roll() < 0.1 ? 2 : 0);
  const texts = editsAt<Field>([`walk ${seed}`]);
  const words = ["begun"];
  let lastName = "Asha";
  let saves = 0;
  const save = () => {
    saves += 1;
    return texts
      .save(server)
      .catch(() => false)
      .finally(() => {
        saves -= 1;
      });
  };

  for (let step = 0; step < 40; step += 1) {
    const what = roll();
    const word = `w${step}`;
    const field = fieldText(texts.get().notes, shown.notes);
    if (what < 0.4) {
      texts.type("notes", shown.notes, roll() < 0.5 ? `${field} ${word}` : `${word} ${field}`);
      words.push(word);
    } else if (what < 0.5) {
      lastName = word;
      texts.type("name", shown.name, word);
    } else if (what < 0.75) void save();
    else if (what < 0.85) void server.read().catch(() => {});
    else if (saves === 0) {
      // The server has no versions: who writes between a save's look and its writing is lost.
      record.notes = roll() < 0.5 ? `${record.notes} ${word}` : `${word} ${record.notes}`;
      words.push(word);
    }
    await jest.advanceTimersByTimeAsync(roll() < 0.35 ? 0 : roll() * 2500);
  }

  await jest.advanceTimersByTimeAsync(600_000);
  network.isLost = () => 0;
  void save();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(record.notes.split(/\s+/).sort()).toEqual(words.sort());
  expect([record.name, Object.values(texts.get()).filter(Boolean)]).toEqual([lastName, []]);
});
