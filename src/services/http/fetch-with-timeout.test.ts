import { sendLarge } from "../../platform/send-large";
import { UploadFailure } from "../../platform/upload.types";
import { ApiError, isUnanswered, isUnreachableError } from "./api-error";
import { fetchWithTimeout, fetchWithTimeoutRetry } from "./fetch-with-timeout";

jest.mock("../../platform/send-large", () => ({ sendLarge: jest.fn() }));

const reply = (status: number) => new Response("", { status });

/** Never answers; fails only when it is given up, as the HTTP client does. */
const silence = (_url: unknown, options?: RequestInit) =>
  new Promise<Response>((_, reject) => {
    options?.signal?.addEventListener("abort", () => reject(new Error("Aborted")));
  });

let fetched: jest.SpyInstance;
beforeEach(() => {
  jest.useFakeTimers();
  fetched = jest.spyOn(globalThis, "fetch");
});
afterEach(() => {
  jest.useRealTimers();
  fetched.mockRestore();
});

test.each([
  [12_000, "https://a.example/x?q=1", "Timed out after 12s (https://a.example/x?q=1)"],
  [1500, "https://a.example/x", "Timed out after 2s (https://a.example/x)"],
  [400, "https://a.example/x", "Timed out after 0s (https://a.example/x)"],
  [
    45_000,
    "https://id.example/v1/signUp?key=AIza",
    "Timed out after 45s (https://id.example/v1/signUp)",
  ],
])("after %i ms without a reply from %s", async (timeout, url, message) => {
  fetched.mockImplementation(silence);
  const failure = fetchWithTimeout(url, {}, timeout).catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(timeout);
  expect(await failure).toMatchObject({ status: 0, message, words: message.split(" (")[0] });
});

test("a photo may go up for as long as it gets on, and is answered and fails as all else", async () => {
  const body = "a".repeat(4_000_000);
  const post = () => fetchWithTimeout("https://a.example", { method: "POST", body }, 120_000);
  jest.mocked(sendLarge).mockResolvedValueOnce({ status: 413, text: "Too large" });
  const answer = await post();
  expect([answer.status, await answer.text()]).toEqual([413, "Too large"]);
  const upload = expect.objectContaining({ address: "https://a.example", timeoutMs: 120_000 });
  expect(sendLarge).toHaveBeenCalledWith(body, upload);

  jest.mocked(sendLarge).mockRejectedValueOnce(new UploadFailure("time"));
  await expect(post()).rejects.toMatchObject({ status: 0, words: "Timed out after 120s" });
  jest.mocked(sendLarge).mockRejectedValueOnce(new UploadFailure("network"));
  await expect(post()).rejects.toThrow(TypeError);
  expect(fetched).not.toHaveBeenCalled();
});

test("a call neither sends nor keeps cookies", async () => {
  fetched.mockResolvedValue(reply(200));
  await fetchWithTimeout("https://a.example/x", { method: "POST" });
  const sent = expect.objectContaining({ method: "POST", credentials: "omit" });
  expect(fetched).toHaveBeenCalledWith("https://a.example/x", sent);
});

test("a refused connection reaches the caller as it is", async () => {
  const refused = new TypeError("Network request failed");
  fetched.mockRejectedValue(refused);
  await expect(fetchWithTimeout("https://a.example")).rejects.toBe(refused);
  expect(jest.getTimerCount()).toBe(0);
});

test("a reply is never asked for twice, a silent server is, once", async () => {
  fetched.mockResolvedValue(reply(503));
  expect((await fetchWithTimeoutRetry("https://a.example")).status).toBe(503);
  expect(fetched).toHaveBeenCalledTimes(1);

  fetched.mockClear();
  fetched.mockImplementation(silence);
  const failure = fetchWithTimeoutRetry("https://a.example", {}, 1000).catch((e: unknown) => e);
  await jest.advanceTimersByTimeAsync(2000);
  expect(await failure).toMatchObject({ status: 0 });
  expect(fetched).toHaveBeenCalledTimes(2);
});

test.each([
  [new ApiError(0, ""), true, true],
  [new ApiError(502, ""), true, false],
  [new ApiError(503, ""), true, false],
  [new ApiError(504, ""), true, false],
  [new ApiError(500, ""), false, false],
  [new ApiError(404, "The page timed out"), false, false],
  [new TypeError("any"), true, true],
  [new Error("The call timed out"), true, true],
  [new Error("connect ECONNREFUSED"), true, true],
  [new Error("Wrong password"), false, false],
  ["timed out", false, false],
  [undefined, false, false],
])("%p: the server can't be reached, %p, and nothing has answered, %p", (error, ...is) => {
  expect([isUnreachableError(error), isUnanswered(error)]).toEqual(is);
});
