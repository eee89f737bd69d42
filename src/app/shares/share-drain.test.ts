import { waitFor } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { composedNote } from "../../services/finds/composed-note";
import { listFinds } from "../../services/finds/finds-client";
import { shareCard } from "../../services/finds/share-card";
import { parseQueue } from "../../services/finds/share-queue";
import { endSession } from "../../services/http/ended-sessions";
import { serverData } from "../../services/server-data/server-data";
import { holdCalls, keepServerInTime, startServer } from "../../services/testing";
import type { LandedShare } from "../parked-intents";
import { drainShares, onLanding } from "./share-drain";
import { flushPendingFinds } from "./upload-shares";

const FINDS = "/api/v1/finds";
const tea = { url: "https://tea.example", text: "Oolong\nhttps://tea.example" };
const soup = { text: " Soup ", source_app: "com.whatsapp" };
const cake = { url: "https://cake.example" };
const photo = { text: "Sunset", image_b64: "/9j/4AAQ" };

// What failed is tried again after some seconds, and no test waits for that.
beforeEach(() => jest.useFakeTimers({ advanceTimers: true }));
afterEach(() => jest.useRealTimers());

let stopHearing = () => {};

/** A newcomer's phone with something shared into it; `cards` are what is shown, one after the other. */
function start(...shared: object[]) {
  const { session, signIn, controls } = startServer("leo@kiru.example");
  const { module, stored } = fakeKeyboardSide({ pending_finds: JSON.stringify(shared) });
  const cards: (LandedShare & { isUpdate: boolean })[] = [];
  stopHearing();
  stopHearing = onLanding(({ landing, isUpdate }) => cards.push({ ...landing, isUpdate }));
  return {
    session,
    signIn,
    controls,
    module,
    cards,
    drain: () => drainShares(session),
    share: (...items: object[]) => stored.set("pending_finds", JSON.stringify(items)),
    waiting: () => parseQueue(stored.get("pending_finds") ?? ""),
    /** The server acts, and nobody hears of it. */
    loseAnswers(times: number) {
      const calls = jest.mocked(globalThis.fetch);
      const reachServer = calls.getMockImplementation();
      for (let time = 0; time < times; time += 1) {
        calls.mockImplementationOnce(async (...call) => {
          await reachServer?.(...call);
          throw new TypeError("Network request failed");
        });
      }
    },
    loseNotes(times: number) {
      const calls = jest.mocked(globalThis.fetch);
      const reachServer = calls.getMockImplementation();
      if (!reachServer) throw new Error("No server was started");
      let left = times;
      calls.mockImplementation(async (url, options) => {
        if (options?.method === "PATCH" && left-- > 0)
          throw new TypeError("Network request failed");
        return reachServer(url, options);
      });
    },
    refuseNext: (times = 1) =>
      controls.answerNext({ path: FINDS, method: "POST", status: 500, times }),
    saved: async () => (await listFinds(session)).items.map(({ text }) => text),
  };
}

test("shares are saved in their order, and the newest shows", async () => {
  const { cards, controls, session, drain, saved, waiting } = start(tea, soup, cake);
  controls.answerNext({ path: FINDS, method: "POST", delayMs: 10, times: 1 });
  const library = [session.deviceKey, "library"];
  serverData.setQueryData(library, []);

  await Promise.all([drain(), drain()]);

  expect(controls.requests().map(({ body }) => body)).toEqual([
    { ...tea, source_app: "", image_b64: "" },
    { url: "", text: "Soup", source_app: "com.whatsapp", image_b64: "" },
    { ...cake, text: cake.url, source_app: "", image_b64: "" },
  ]);
  expect(cards).toEqual([
    expect.objectContaining({
      isUpdate: false,
      error: "",
      find: expect.objectContaining({ id: "" }),
    }),
    expect.objectContaining({ isUpdate: true, error: "", token: cards[0]?.token }),
  ]);
  expect(cards[1]?.find).toMatchObject({ id: expect.stringMatching(/./), url: cake.url });
  expect(await saved()).toHaveLength(3);
  expect(waiting()).toEqual([]);
  expect(serverData.getQueryState(library)?.isInvalidated).toBe(true);
});

test("what is small goes before a photo, and waits for none that is on its way", async () => {
  const { cards, drain, saved, share, waiting } = start(photo, soup);
  const letGo = holdCalls("POST", FINDS, photo.image_b64);
  await drain();
  expect([await saved(), cards.at(-1)?.find.title]).toEqual([["Soup"], "Soup"]);

  // Another photo has its turn after the first one.
  share(photo, cake, { ...photo, text: "Beach" });
  const both = drain();
  await waitFor(async () => expect(await saved()).toEqual([cake.url, "Soup"]));
  expect(cards.at(-1)?.find).toMatchObject({ id: "", title: "Beach" });
  letGo();
  await both;
  expect(await saved()).toEqual(["Beach", "Sunset", cake.url, "Soup"]);
  expect(cards.at(-1)?.find).toMatchObject({ id: expect.stringMatching(/./), title: "Beach" });
  expect([cards.length, waiting()]).toEqual([4, []]);
});

test("a share that can't be saved opens its card once, and tells that card how it goes on", async () => {
  const { cards, drain, refuseNext, waiting } = start(tea);
  refuseNext(2);
  await drain();
  const [opened, failed] = cards.splice(0);
  expect(opened).toMatchObject({ isUpdate: false, error: "", find: { id: "", title: "Oolong" } });
  expect(failed).toEqual({ ...opened, isUpdate: true, error: "Could not save this yet." });
  expect(waiting()).toEqual([tea]);

  await drain();
  expect(cards.splice(0)).toEqual([failed]);

  await drain();
  const saved = expect.objectContaining({ id: expect.stringMatching(/./), title: "Oolong" });
  expect(cards).toEqual([{ ...opened, isUpdate: true, find: saved }]);
  expect(waiting()).toEqual([]);
});

test("a share that a busy server has missed goes on by itself, also when its card was closed meanwhile", async () => {
  const { drain, refuseNext, saved } = start(soup);
  refuseNext(2);
  await Promise.all([drain(), drain()]);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await saved()).toEqual(["Soup"]);
});

test("on a full phone a share opens its card once, and tells it why it waits", async () => {
  const { module, cards, controls, drain, waiting } = start(soup);
  module.setItem.mockRejectedValue(new Error("The phone is full"));
  await drain();
  await drain();
  expect(cards.map(({ isUpdate }) => isUpdate)).toEqual([false, true, true]);
  expect(cards.at(-1)?.error).toBe("Could not save this yet.");
  expect([controls.requests(), waiting()]).toEqual([[], [soup]]);
});

test("what the server refuses is sent again by a press alone, or after the next start", async () => {
  const { cards, controls, drain, session, signIn, waiting } = start(cake, soup);
  controls.answerNext({ path: FINDS, method: "POST", status: 413, times: 10 });
  const sent = () => controls.requests().filter(({ method }) => method === "POST").length;
  await drain();
  await drain();
  expect([sent(), cards.length, waiting()]).toEqual([2, 2, [cake, soup]]);
  shareCard(session, cards[0].token).sendAgain();
  await drain();
  expect([sent(), cards.at(-1)?.error]).toEqual([3, "Could not save this yet."]);
  endSession(session);
  await drainShares(signIn("leo@kiru.example"));
  expect(sent()).toBe(5);
});

test("a share that a proxy has refused is sent again at the next chances, though not for ever", async () => {
  const { controls, drain, waiting } = start(tea);
  const sent = () => controls.requests().length;
  controls.answerNext({ path: FINDS, method: "POST", status: 403, text: "<p>No</p>" });
  await drain();
  await jest.advanceTimersByTimeAsync(60_000);
  expect([sent(), waiting()]).toEqual([1, [tea]]);
  await drain();
  expect([sent(), waiting()]).toEqual([2, []]);

  const other = start(soup);
  other.controls.answerNext({ path: FINDS, method: "POST", status: 403, times: 10 });
  for (let chance = 0; chance < 6; chance += 1) await other.drain();
  expect(other.controls.requests()).toHaveLength(3);
  shareCard(other.session, other.cards[0].token).sendAgain();
  await other.drain();
  expect([other.controls.requests().length, other.waiting()]).toEqual([4, [soup]]);
});

test("a web page in place of the find loses no share", async () => {
  const { cards, controls, drain, waiting } = start(tea);
  controls.answerNext({ path: FINDS, method: "POST", text: "<p>Back soon</p>" });
  await drain();
  expect([cards.at(-1)?.error, waiting()]).toEqual(["Could not save this yet.", [tea]]);
});

test.each([
  ["something else", soup, "Soup"],
  ["the same thing", tea, "Oolong"],
])("a share that can't be saved leaves %s its own card", async (_, shared, title) => {
  const { cards, drain, refuseNext, share, waiting } = start(tea);
  refuseNext(2);
  await drain();
  const [{ token } = {}] = cards.splice(0);

  share(tea, shared);
  await drain();
  expect(cards.map(({ isUpdate }) => isUpdate)).toEqual([false, true]);
  expect(cards.at(-1)).toMatchObject({ error: "", find: { title } });
  expect(cards.at(-1)?.token).not.toBe(token);
  expect(waiting()).toEqual([tea]);

  // Nobody sees a card of the first one any more.
  await drain();
  expect([cards.length, waiting()]).toEqual([2, []]);
});

test.each([
  ["something else", soup],
  ["the same thing", tea],
])("a note on a share that couldn't be saved reaches it after %s was shared", async (_, shared) => {
  const { cards, drain, refuseNext, session, share } = start(tea);
  refuseNext();
  await drain();
  share(tea, shared);
  const saving = drain();
  const card = shareCard(session, cards[0].token);
  card.choose({ note: "for Amma", mood: "" });
  card.close();
  await saving;
  await waitFor(async () => {
    const notes = (await listFinds(session)).items.map(({ note }) => note);
    expect(notes.sort()).toEqual(["", "for Amma"]);
  });
});

test("what was given with shares that couldn't be saved waits beside them for the app's next start", async () => {
  const { cards, drain, loseNotes, refuseNext, session, signIn, share, waiting } = start(soup);
  const say = { mood: "later", shelf: "Places" };
  refuseNext(3);
  await drain();
  const first = shareCard(session, cards[0].token);
  first.choose({ note: "for Amma", ...say });
  share(...waiting(), tea);
  // The next share takes the card away.
  first.close();
  await drain();
  const second = shareCard(session, cards.at(-1)?.token ?? "");
  second.give({ note: "f", ...say });
  second.give({ note: "for Papa", ...say });
  second.choose({ note: "half a th" });
  await waitFor(() => expect(waiting().map(({ note }) => note)).toEqual(["for Amma", "for Papa"]));

  // Another key of the same person knows nothing of these cards, as a new start of the app.
  let phone = session;
  const restart = () => {
    endSession(phone);
    phone = signIn("leo@kiru.example");
    return phone;
  };
  // The shares arrive, but the app is ended again before their notes do.
  loseNotes(2);
  await drainShares(restart());
  const restarted = restart();
  await drainShares(restarted);
  const opened = shareCard(restarted, cards.at(-1)?.token ?? "");
  expect(opened.get().chosen).toEqual({ note: "for Papa", ...say });
  await waitFor(async () => {
    const finds = (await listFinds(session)).items;
    expect(finds.map(({ text, note }) => [text, note])).toEqual([
      [tea.text, composedNote("for Papa", "later")],
      ["Soup", composedNote("for Amma", "later")],
    ]);
    expect(finds.map(({ category }) => category)).toEqual(["Places", "Places"]);
  });
  expect(waiting()).toEqual([]);
});

test("a note that is corrected while it is on its way reaches its find as it reads then", async () => {
  const { cards, drain, refuseNext, session, waiting } = start(tea);
  refuseNext();
  await drain();
  const card = shareCard(session, cards[0].token);
  card.give({ note: "for Am", mood: "", shelf: "" });
  const letGo = holdCalls("PATCH", "");
  const saving = drain();
  await waitFor(() => expect(card.get().state).toBe(""));
  card.give({ note: "for Amma", mood: "", shelf: "" });
  letGo();
  await saving;
  expect((await listFinds(session)).items.map(({ note }) => note)).toEqual(["for Amma"]);
  expect(waiting()).toEqual([]);
});

test("of the same thing shared twice, a note stays with its own, also when that comes back later", async () => {
  const { session, drain, share, refuseNext } = start(soup);
  refuseNext();
  await drain();
  share({ ...soup, note: "For Diya", mood: "" }, soup);
  await drain();
  const { items } = await listFinds(session);
  expect(items.map(({ note }) => note).sort()).toEqual(["", "For Diya"]);
});

test("two triggers at once make one attempt", async () => {
  const { cards, controls, drain, refuseNext, waiting } = start(tea);
  refuseNext();
  await Promise.all([drain(), drain()]);
  expect([controls.requests().length, cards.length, waiting()]).toEqual([1, 2, [tea]]);
  await drain();
  expect([cards.at(-1)?.error, waiting()]).toEqual(["", []]);
});

test.each([1, 2])(
  "nothing is lost or saved twice when the store refuses %i times",
  async (times) => {
    const { drain, module, refuseNext, saved, waiting } = start(soup, cake);
    refuseNext();
    const write = module.setItem.getMockImplementation();
    let refusals = times;
    module.setItem.mockImplementation(async (key, text) => {
      if (key === "pending_finds" && refusals-- > 0) throw new Error("Full");
      await write?.(key, text);
    });
    await drain();
    expect(await saved()).toEqual([cake.url]);
    await drain();
    expect(await saved()).toEqual(["Soup", cake.url]);
    expect(waiting()).toEqual([]);
  },
);

test("a share whose answer was lost is looked for before it is sent again", async () => {
  const { drain, loseAnswers, saved, waiting } = start(tea, tea, soup);
  loseAnswers(2);
  await drain();
  expect(waiting()).toEqual([tea, tea]);
  await drain();
  expect(waiting()).toEqual([]);
  expect(await saved()).toEqual(["Soup", tea.text, tea.text]);
});

test("nor is it saved twice by a server whose reads are some seconds behind", async () => {
  const { controls, drain, loseAnswers, saved, waiting } = start(tea);
  keepServerInTime(controls);
  controls.behave({ lagMs: 4000 });
  loseAnswers(1);
  await drain();
  await jest.advanceTimersByTimeAsync(60_000);
  expect([waiting(), await saved()]).toEqual([[], [tea.text]]);
});

test("nor is a photo saved twice whose answer an earlier version of the app has missed", async () => {
  const { drain, loseAnswers, module, saved } = start(tea, photo);
  loseAnswers(2);
  await drain();
  const settings_json = JSON.stringify({ app_shares_sent_since: String(Date.now()) });
  await module.setItem("settings_json", settings_json);
  await drain();
  expect(await saved()).toEqual(["Sunset", tea.text]);
});

test("a photo isn't taken for another one that was sent twice", async () => {
  const other = { ...photo, image_b64: "/9j/5BBR" };
  const { controls, drain, loseAnswers, refuseNext, waiting } = start(photo, other);
  refuseNext();
  loseAnswers(2);
  await drain();
  refuseNext();
  await jest.advanceTimersByTimeAsync(6000);
  expect(waiting()).toEqual([photo]);
  await jest.advanceTimersByTimeAsync(9000);
  expect(waiting()).toEqual([]);
  const sent = controls.requests().filter(({ method }) => method === "POST");
  expect(sent.map(({ body }) => body)).toMatchObject([photo, other, photo, other, photo]);
});

test("nor where reads are behind and somebody comes back at once", async () => {
  const other = { ...photo, image_b64: "/9j/5BBR" };
  const { controls, drain, waiting } = start(photo, other);
  keepServerInTime(controls);
  controls.behave({ lagMs: 4000 });
  // Twice the first one arrives, and the other one doesn't.
  for (const acts of [true, false, true, false]) {
    controls.answerNext({ path: FINDS, method: "POST", status: 502, acts });
  }
  void drain();
  await jest.advanceTimersByTimeAsync(500);
  void drain();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(waiting()).toEqual([]);
  const taken = controls.requests().filter(({ status }) => status === 200);
  expect(taken.map(({ body }) => body)).toContainEqual(expect.objectContaining(other));
});

test("a share is saved after a lost answer also where nobody may list what is there", async () => {
  const { controls, loseAnswers, drain, saved, waiting } = start(tea);
  loseAnswers(1);
  await drain();
  controls.behave({ refuses: [{ path: FINDS, status: 403 }] });
  await drain();
  expect(waiting()).toEqual([]);
  controls.behave({});
  expect(await saved()).toContain(tea.text);
});

test("nor is it saved twice by a phone whose clock is ahead", async () => {
  const { controls, drain, loseAnswers, saved, waiting } = start(tea);
  controls.advanceTime(-10 * 60_000);
  await saved();
  loseAnswers(1);
  await drain();
  expect(waiting()).toEqual([tea]);
  await drain();
  expect([waiting(), await saved()]).toEqual([[], [tea.text]]);
});

test("a blank share is dropped, and its card says so", async () => {
  const { cards, controls, drain, waiting } = start({ text: "  " });
  await drain();
  expect(cards.at(-1)).toMatchObject({ isUpdate: true, error: "Could not save this yet." });
  expect([controls.requests(), waiting()]).toEqual([[], []]);
});

test("nothing is taken while nobody is signed in, nor from a broken store", async () => {
  const { cards, drain, module, waiting } = start(tea);
  await drainShares(null);
  module.getItem.mockRejectedValue(new Error("No store"));
  await drain();
  expect([cards, waiting()]).toEqual([[], [tea]]);
});

test("a flush saves what is there and keeps the rest", async () => {
  const { session, refuseNext, waiting } = start(tea, soup);
  refuseNext();
  expect(await flushPendingFinds({ ...session, deviceKey: "" })).toEqual([]);
  expect(await flushPendingFinds(session)).toMatchObject([{ text: "Soup" }]);
  expect(waiting()).toEqual([tea]);
});
