import { fakeKeyboardSide } from "../../platform/testing";
import { listFinds } from "../../services/finds/finds-client";
import { serverData } from "../../services/server-data/server-data";
import { startServer } from "../../services/testing";
import type { Landing } from "../parked-intents";
import { createShareDrain } from "./share-drain";
import { parseQueue } from "./share-queue";
import { flushPendingFinds } from "./upload-shares";

const FINDS = "/api/v1/finds";
const tea = { url: "https://tea.example", text: "Oolong\nhttps://tea.example" };
const soup = { text: " Soup ", source_app: "com.whatsapp" };
const cake = { url: "https://cake.example" };

/** A newcomer's phone with something shared into it; `cards` are the texts of what is shown. */
function start(...shared: object[]) {
  const { session, controls } = startServer("leo@kiru.example");
  const { module, stored } = fakeKeyboardSide({ pending_finds: JSON.stringify(shared) });
  const cards: (Landing & { settled: boolean })[] = [];
  const drain = createShareDrain({
    session: () => session,
    showLanding: (landing, settled) => cards.push({ ...landing, settled }),
  });
  return {
    session,
    controls,
    module,
    cards,
    drain,
    share: (...items: object[]) => stored.set("pending_finds", JSON.stringify(items)),
    waiting: () => parseQueue(stored.get("pending_finds") ?? ""),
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
      settled: false,
      error: "",
      find: expect.objectContaining({ id: "" }),
    }),
    expect.objectContaining({ settled: true, error: "", token: cards[0]?.token }),
  ]);
  expect(cards[1]?.find).toMatchObject({ id: expect.stringMatching(/./), url: cake.url });
  expect(await saved()).toHaveLength(3);
  expect(waiting()).toEqual([]);
  expect(serverData.getQueryState(library)?.isInvalidated).toBe(true);
});

test("a share that can't be saved waits in front, without opening its card again", async () => {
  const { cards, drain, refuseNext, share, waiting } = start(tea);
  refuseNext(3);
  await drain();
  expect(cards.at(-1)).toMatchObject({
    settled: true,
    error: "Could not save this yet.",
    find: { id: "", title: "Oolong" },
  });

  await drain("card closed");
  expect([cards.length, waiting()]).toEqual([2, [tea]]);

  share(tea, soup);
  await drain("card closed");
  expect(cards.at(-1)).toMatchObject({ error: "", find: { title: "Soup" } });
  expect(waiting()).toEqual([tea]);

  await drain();
  expect(cards.at(-1)).toMatchObject({ error: "", find: { title: "Oolong" } });
  expect([cards.length, waiting()]).toEqual([6, []]);
});

test.each([1, 2])(
  "nothing is lost or saved twice when the store refuses %i times",
  async (times) => {
    const { drain, module, refuseNext, saved, share } = start(soup, cake);
    refuseNext();
    module.setItem.mockImplementationOnce(async () => {
      share();
    });
    for (let time = 0; time < times; time += 1) module.setItem.mockRejectedValueOnce(new Error());
    await drain();
    expect(await saved()).toEqual([cake.url]);
    await drain();
    expect(await saved()).toEqual(["Soup", cake.url]);
  },
);

test("a blank share is dropped, and its card says so", async () => {
  const { cards, controls, drain, waiting } = start({ text: "  " });
  await drain();
  expect(cards.at(-1)).toMatchObject({ settled: true, error: "Could not save this yet." });
  expect([controls.requests(), waiting()]).toEqual([[], []]);
});

test("nothing is taken while nobody is signed in, nor from a broken store", async () => {
  const { cards, drain, module, waiting } = start(tea);
  await createShareDrain({ session: () => null, showLanding: jest.fn() })();
  module.getItem.mockRejectedValueOnce(new Error("No store"));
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
