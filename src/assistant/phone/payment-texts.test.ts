import { NativeModules, PermissionsAndroid } from "react-native";
import {
  asksDelivery,
  connectPaymentTexts,
  disablePaymentTexts,
  refreshPaymentTexts,
  searchDeliveryTexts,
} from "./payment-texts";

const session = { apiBaseUrl: "https://kiru.example", deviceKey: "" };

const texts = (length: number, from = 0) =>
  Array.from({ length }, (_, at) => ({
    fingerprint: `sms:${from + at}`,
    sender: "VM-LOTUSB",
    body: "Rs.20.00 debited",
    received_at: "2026-12-22T08:50:00Z",
  }));

const check = jest.spyOn(PermissionsAndroid, "check");
const request = jest.spyOn(PermissionsAndroid, "request");
const ledger = { readCandidates: jest.fn(), readChunk: jest.fn() };

/** What the server was sent: the end of the path, and how many texts or the switch. */
const sent: [path: string, what: unknown][] = [];
const server = jest.spyOn(globalThis, "fetch");

beforeEach(() => {
  // Whoever has turned texts off in one test would have none uploaded in the next.
  session.deviceKey += "a";
  NativeModules.SmsLedger = ledger;
  NativeModules.AppConfig = undefined;
  check.mockReset().mockResolvedValue(true);
  request.mockReset().mockResolvedValue("granted");
  ledger.readCandidates.mockReset().mockResolvedValue(texts(1));
  ledger.readChunk.mockReset();
  sent.length = 0;
  server.mockReset().mockImplementation(async (url, options) => {
    const { items, enabled } = JSON.parse(String(options?.body));
    sent.push([String(url).replace(/.*\//, ""), items?.length ?? enabled]);
    return Response.json({ deliveries: 3 });
  });
});

test.each([
  ["Where is my parcel?", true],
  ["track order 123", true],
  ["My ORDERS", true],
  ["how much did I pay for my order", false],
  ["refund for the package", false],
  ["reorder the list", false],
])("%j asks about a delivery: %p", (message, asks) => {
  expect(asksDelivery(message)).toBe(asks);
});

test.each([
  [0, []],
  [81, [40, 40, 1]],
  [330, Array(8).fill(40)],
])("of %i texts the server gets pages of %j, once it knows that they come", async (all, pages) => {
  ledger.readCandidates.mockResolvedValue(texts(all));
  expect(await connectPaymentTexts(session)).toBe("ready");
  expect(sent).toEqual([["sms", true], ...pages.map((length) => ["ledger", length])]);
});

test("nothing is read or sent without the user's leave", async () => {
  check.mockResolvedValue(false);
  request.mockResolvedValue("denied");
  const errands = [
    connectPaymentTexts(session),
    refreshPaymentTexts({ ...session, deviceKey: "leo" }),
    searchDeliveryTexts(session, () => true),
  ];
  expect(await Promise.all(errands)).toEqual(["denied", "denied", "denied"]);
  expect(request).toHaveBeenCalledTimes(1);
  expect(ledger.readCandidates).not.toHaveBeenCalled();
  expect(ledger.readChunk).not.toHaveBeenCalled();
  expect(sent).toEqual([]);
});

test.each([
  ["from the app store", { AppConfig: { playStore: true } }],
  ["without the keyboard's side", { SmsLedger: undefined }],
])("a build %s only turns texts off", async (_, modules) => {
  Object.assign(NativeModules, modules);
  expect(await connectPaymentTexts(session)).toBe("unavailable");
  expect(await refreshPaymentTexts(session)).toBe("unavailable");
  expect(await searchDeliveryTexts(session, () => true)).toBe("unavailable");
  expect(request).not.toHaveBeenCalled();
  expect(await disablePaymentTexts(session)).toBe("off");
  expect(sent).toEqual([["sms", false]]);
});

test("a refresh waits for texts that are on their way, and sends none itself", async () => {
  ledger.readCandidates.mockResolvedValue(texts(50));
  const answers = [connectPaymentTexts(session), refreshPaymentTexts(session)];
  expect(await Promise.all(answers)).toEqual(["ready", "ready"]);
  expect(sent).toHaveLength(3);
  await refreshPaymentTexts(session);
  expect(sent).toHaveLength(5);
});

test("once texts are off, no more of them leave the phone", async () => {
  ledger.readCandidates.mockResolvedValue(texts(200));
  let isOff: unknown;
  server.mockImplementationOnce(async () => {
    isOff = disablePaymentTexts(session);
    return Response.json({ deliveries: 3 });
  });
  expect(await refreshPaymentTexts(session)).toBe("failed");
  await isOff;
  expect(sent).toEqual([["sms", false]]);
});

test("a search goes back through the texts until it has found enough deliveries", async () => {
  ledger.readChunk
    .mockResolvedValueOnce({ items: texts(5), scanned: 30, oldest: 900, oldestId: 4 })
    .mockResolvedValueOnce({ items: [], scanned: 30, oldest: 800, oldestId: 2 })
    .mockResolvedValue({ items: texts(50), scanned: 50, oldest: 700, oldestId: 1 });
  // The server finds three deliveries in each upload.
  expect(await searchDeliveryTexts(session, () => true)).toBe("ready");
  expect(ledger.readChunk.mock.calls).toEqual([
    [2 ** 53 - 1, 2 ** 53 - 1],
    [900, 4],
    [800, 2],
    [700, 1],
  ]);
  expect(sent).toEqual([
    ["ledger", 5],
    ["ledger", 50],
    ["ledger", 50],
  ]);
});

test.each([
  ["the user has gone", () => ledger.readChunk.mock.calls.length < 3, 0],
  ["it has taken 20 seconds", () => true, 7000],
])("a search reads nothing more once %s", async (_, isWanted, chunkMs) => {
  jest.useFakeTimers();
  let oldest = 1000;
  ledger.readChunk.mockImplementation(async () => {
    jest.advanceTimersByTime(chunkMs);
    oldest -= 1;
    return { items: [], scanned: 30, oldest, oldestId: 1 };
  });
  expect(await searchDeliveryTexts(session, isWanted)).toBe("ready");
  expect(ledger.readChunk).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});

test("a phone that can't go back through its texts tells of the latest", async () => {
  NativeModules.SmsLedger = { readCandidates: ledger.readCandidates };
  expect(await searchDeliveryTexts(session, () => true)).toBe("ready");
  expect(sent).toEqual([["ledger", 1]]);
});

test("a server that fails is the answer of each errand", async () => {
  server.mockResolvedValue(new Response(null, { status: 503 }));
  expect(await connectPaymentTexts(session)).toBe("failed");
  expect(await refreshPaymentTexts(session)).toBe("failed");
  expect(await disablePaymentTexts(session)).toBe("failed");
});
