import { fakeKeyboardSide } from "../../platform/testing";
import {
  parseQueue,
  restorePendingFinds,
  takePendingFinds,
  takePendingFindsWithRetry,
} from "./share-queue";

const KEY = "pending_finds";
const tea = { url: "https://tea.example" };
const soup = { text: "Soup" };
const queueOf = (...items: object[]) => ({ [KEY]: JSON.stringify(items) });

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
  expect(await takePendingFindsWithRetry(() => true, 5, 1)).toEqual([]);
  expect(module.getItem).toHaveBeenCalledTimes(5);
  expect(module.setItem).not.toHaveBeenCalled();
});

test("what comes after its event is waited for", async () => {
  const { stored } = fakeKeyboardSide();
  const taking = takePendingFindsWithRetry(() => true, 5, 10);
  setTimeout(() => stored.set(KEY, JSON.stringify([tea])), 15);
  expect(await taking).toEqual([tea]);
  expect(stored.get(KEY)).toBe("[]");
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
  expect(await takePendingFinds()).toEqual([tea, soup]);

  addWhileRead(soup);
  await restorePendingFinds([tea]);
  expect(parseQueue(stored.get(KEY) ?? "")).toEqual([tea, soup]);
});

test("of too many items the newest stay", async () => {
  const { stored } = fakeKeyboardSide(queueOf(tea));
  const items = Array.from({ length: 45 }, (_, at) => ({ text: `Note ${at}` }));
  await restorePendingFinds(items);
  expect(parseQueue(stored.get(KEY) ?? "")).toEqual([...items.slice(6), tea]);
});

test("the queue goes on after a failure, which its caller hears of", async () => {
  const { module } = fakeKeyboardSide(queueOf(tea));
  module.setItem.mockRejectedValueOnce(new Error("Store is full"));
  const [first, second] = await Promise.allSettled([takePendingFinds(), takePendingFinds()]);
  expect(first).toMatchObject({ status: "rejected", reason: { message: "Store is full" } });
  expect(second).toEqual({ status: "fulfilled", value: [tea] });
});
