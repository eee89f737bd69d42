/*
 * Checks how the login picks its server: what a stored or typed address turns into on a phone, an
 * emulator and a store build, and which servers come next when one can't be reached. The device is
 * faked through the platform's constants and the kind of build through a native module, so both
 * have to be set before a call that reads them.
 */
import { NativeModules, Platform } from "react-native";
import { ApiError } from "../../services/http/api-error";
import { LEGACY_PUBLIC_API_URLS, PUBLIC_API_BASE_URL } from "../../services/http/api-servers";
import {
  apiFallbackUrls,
  formatUnreachableApiError,
  isAndroidEmulator,
  resolveLoginApiBaseUrl,
  withApiBaseFallback,
} from "./api-base-url";

/**
 * Written out instead of imported, so that a changed constant shows up as a failing test.
 */
const EMULATOR = "http://10.0.2.2:8000";
const LOOPBACK = "http://127.0.0.1:8000";
const PUBLIC = PUBLIC_API_BASE_URL;

const constants = jest.spyOn(Platform, "constants", "get");
const onDevice = (Model: string) =>
  constants.mockReturnValue({ Brand: "Acme", Model, Fingerprint: "acme/one" } as never);

afterEach(() => {
  // The module object outlives a test, so a store build would carry over into the next one.
  NativeModules.AppConfig = undefined;
});

// The names with sdk_ turn on the word boundary: a space before it lets "my sdk_x86" match, while
// the underscore in "not_sdk_x86" counts as part of the word.
test.each([
  ["Acme One", false],
  ["sdk_gphone64", true],
  ["my sdk_x86", true],
  ["not_sdk_x86", false],
  ["Ranchu", true],
])("a %s is an emulator: %p", (model, emulator) => {
  onDevice(model);
  expect(isAndroidEmulator()).toBe(emulator);
});

test.each([
  ["phone", `${LEGACY_PUBLIC_API_URLS[0]}/`, PUBLIC],
  ["phone", LOOPBACK, PUBLIC],
  ["phone", " https://own.example/ ", "https://own.example"],
  ["phone", "", PUBLIC],
  ["emulator", LOOPBACK, LOOPBACK],
  ["emulator", "", EMULATOR],
  ["store build", "https://own.example", "https://own.example"],
  ["store build", "http://own.example", PUBLIC],
  ["store build", "", PUBLIC],
])("on a %s, %j signs in at %s", (kind, typed, url) => {
  onDevice(kind === "emulator" ? "emulator" : "One");
  NativeModules.AppConfig = { playStore: kind === "store build" };
  expect(resolveLoginApiBaseUrl(typed)).toBe(url);
});

// The text "true" is truthy, so a looser check would turn the plain http address down.
test("only the boolean true makes a store build", () => {
  onDevice("One");
  NativeModules.AppConfig = { playStore: "true" };
  expect(resolveLoginApiBaseUrl("http://own.example")).toBe("http://own.example");
});

// A development server is followed by the other one and then the public one; the rest have no
// fallback.
test.each([
  [`${EMULATOR}/`, [LOOPBACK, PUBLIC]],
  [LOOPBACK, [EMULATOR, PUBLIC]],
  [PUBLIC, []],
  ["https://own.example", []],
  ["constructor", []],
])("after %s come %j", (base, others) => {
  expect(apiFallbackUrls(base)).toEqual(others);
});

test("the walk ends at the first server that answers", async () => {
  // A status of 0 and a TypeError both count as unreachable, so the walk passes two failures
  // before it gets the key.
  const answers: Record<string, () => string> = {
    [EMULATOR]: () => {
      throw new ApiError(0, "Timed out");
    },
    [LOOPBACK]: () => {
      throw new TypeError("refused");
    },
    [PUBLIC]: () => "key",
  };
  const ask = async (url: string) => answers[url]?.() ?? "";
  expect(await withApiBaseFallback(EMULATOR, ask)).toEqual({ url: PUBLIC, result: "key" });
});

test("a server that refuses ends the walk", async () => {
  // A 401 is an answer: the server was reached, so no other one is asked.
  const ask = jest.fn().mockRejectedValue(new ApiError(401, "Wrong password"));
  await expect(withApiBaseFallback(EMULATOR, ask)).rejects.toThrow("Wrong password");
  expect(ask).toHaveBeenCalledTimes(1);
});

test.each([[new Error("")], ["a text"]])("%p gives no reason of its own", (error) => {
  expect(formatUnreachableApiError(PUBLIC, error)).toMatch(/^network error\. Can't reach /);
});
