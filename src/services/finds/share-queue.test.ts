import { briefNews } from "../../platform/brief-news";
import { fakeKeyboardSide } from "../../platform/testing";
import { endSession } from "../http/ended-sessions";
import { ownTexts } from "../shared-store/testing";
import { bringSharesBack, dropShares, forgetLeftShares, setSharesAside } from "./left-shares";
import {
  awaitPendingFinds,
  holdShares,
  parseQueue,
  readPendingFinds,
  readSentSince,
} from "./share-queue";

const KEY = "pending_finds";
const tea = { url: "https://tea.example" };
const soup = { text: "Soup" };
const queueOf = (...items: object[]) => ({ [KEY]: JSON.stringify(items) });
const sessionOf = (deviceKey: string) => ({ apiBaseUrl: "https://kiru.example", deviceKey });
const session = sessionOf("phone-1");

test.each([
  ["", []],
  ["{]", []],
  ['{"text":"Soup"}', []],
  ['[null,"Soup",{},{"text":""},{"text":5},{"source_app":"kiru"}]', []],
  ['[{"text":"Soup","url":null},{"url":" "}]', [soup, { url: " " }]],
])("the queue %j holds %j", (text, items) => {
  expect(parseQueue(text)).toEqual(items);
});

test("an empty queue is asked five times, and stays as it is", async () => {
  const { module } = fakeKeyboardSide({ [KEY]: "damaged" });
  expect(await awaitPendingFinds(() => true, 5, 1)).toEqual([]);
  expect(module.getItem).toHaveBeenCalledTimes(5);
  expect(module.setItem).not.toHaveBeenCalled();
});

test("what comes after its event is waited for", async () => {
  const { stored } = fakeKeyboardSide();
  const waiting = awaitPendingFinds(() => true, 5, 10);
  setTimeout(() => stored.set(KEY, JSON.stringify([tea])), 15);
  expect(await waiting).toEqual([tea]);
});

test("what is shared while the app changes the queue stays", async () => {
  const { module, stored } = fakeKeyboardSide(queueOf(tea));
  const addWhileRead = (...items: object[]) =>
    module.getItem.mockImplementationOnce(async (key) => {
      const text = stored.get(key) ?? null;
      stored.set(key, JSON.stringify(items));
      return text;
    });

  addWhileRead(tea, soup);
  await dropShares(session, [tea]);
  expect(parseQueue(stored.get(KEY) ?? "")).toEqual([soup]);
});

test("of too many items the newest stay, and the user is told", async () => {
  const items = Array.from({ length: 45 }, (_, at) => ({ text: `Note ${at}` }));
  const { stored } = fakeKeyboardSide(queueOf(...items));
  await dropShares(session, []);
  expect(parseQueue(stored.get(KEY) ?? "")).toEqual(items.slice(5));
  expect(briefNews.get()?.words).toBe("Only 40 shares can wait. Older ones were left out.");
});

test("the queue goes on after a failure, which its caller hears of", async () => {
  const { module } = fakeKeyboardSide(queueOf(tea, soup));
  for (const _ of ["once", "twice"]) {
    module.setItem.mockRejectedValueOnce(new Error("Store is full"));
  }
  const [first, second] = await Promise.allSettled([
    dropShares(session, [tea]),
    readPendingFinds(),
  ]);
  expect(first).toMatchObject({ status: "rejected", reason: { message: "Store is full" } });
  expect(second).toEqual({ status: "fulfilled", value: [tea, soup] });
});

test("shares that were set aside come back with their user alone, before the newer ones", async () => {
  const spokenOf = { ...tea, note: "for Amma", shelf: "Places" };
  const { stored } = fakeKeyboardSide({
    ...queueOf(spokenOf),
    settings_json: '{"app_shares_sent_since":"5"}',
  });
  await setSharesAside(session, "u1");
  expect([stored.get(KEY), await readSentSince("small")]).toEqual(["[]", 0]);

  stored.set(KEY, JSON.stringify([soup]));
  expect(await bringSharesBack(sessionOf("phone-2"), "u2")).toBe(false);
  expect(await readPendingFinds()).toEqual([soup]);

  expect(await bringSharesBack(sessionOf("phone-3"), "u1")).toBe(true);
  expect([await readPendingFinds(), await readSentSince("small")]).toEqual([[spokenOf, soup], 5]);
  expect(await bringSharesBack(sessionOf("phone-3"), "u1")).toBe(false);
});

test("a share that was on its way from one place to the other when the app ended comes once", async () => {
  const { module, stored } = fakeKeyboardSide(queueOf(tea));
  const breakOffAfter = async (writes: number, move: () => Promise<unknown>) => {
    const store = module.setItem.getMockImplementation();
    let left = writes;
    module.setItem.mockImplementation(async (key, text) => {
      if (left === 0) throw new Error("The app has ended");
      left -= 1;
      return store?.(key, text);
    });
    await expect(move()).rejects.toThrow("The app has ended");
    module.setItem.mockImplementation(async (key, text) => store?.(key, text));
    await move();
  };
  await breakOffAfter(1, () => setSharesAside(session, "u1"));
  expect(stored.get(KEY)).toBe("[]");
  await breakOffAfter(2, () => bringSharesBack(session, "u1"));
  expect(await readPendingFinds()).toEqual([tea]);
});

test("a share that is being saved when its user leaves is settled where it waits", async () => {
  const { stored } = fakeKeyboardSide(queueOf(tea, soup));
  const old = sessionOf("phone-4");
  await holdShares([tea], async () => {
    endSession(old);
    await setSharesAside(old, "u1");
    await bringSharesBack(session, "u1");
    expect(await readPendingFinds()).toEqual([soup]);
    // The same thing, shared by the next user.
    stored.set(KEY, JSON.stringify([soup, tea]));
    await dropShares(old, [tea]);
  });
  expect(await readPendingFinds()).toEqual([soup, tea]);
  expect(ownTexts(stored).app_left_shares).toBe("[]");
});

test("a share waits while one like it is being saved: a lost answer couldn't tell them apart", async () => {
  fakeKeyboardSide(queueOf(tea, tea, soup));
  await holdShares([tea], async () => expect(await readPendingFinds()).toEqual([soup]));
  expect(await readPendingFinds()).toEqual([tea, tea, soup]);
});

test("shares for an account that is gone are forgotten, and nobody else's", async () => {
  const { stored } = fakeKeyboardSide(queueOf(tea));
  await setSharesAside(sessionOf("phone-5"), "u1");
  stored.set(KEY, JSON.stringify([soup]));
  await setSharesAside(sessionOf("phone-6"), "u2");
  await forgetLeftShares(sessionOf("phone-6"));
  expect(await bringSharesBack(session, "u2")).toBe(false);
  expect(await bringSharesBack(session, "u1")).toBe(true);
});
