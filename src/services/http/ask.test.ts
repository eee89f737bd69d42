import { startServer } from "../testing";
import { ask } from "./ask";
import { failureText } from "./failure-text";
import { path } from "./path";
import { anyRecord, nothing } from "./record-reader";

const { session, controls } = startServer();
const PATH = "/api/v1/me";
const ME = path`/api/v1/me`;
const OWN = "Could not load your account";
const HTML = "<!doctype html><html><body>Bad gateway</body></html>";

test.each([
  [400, { body: { detail: "Pick another name" } }, "Pick another name"],
  [402, { body: { detail: "You are out of credits" } }, "You are out of credits"],
  [400, { body: { detail: [{ msg: "Too long" }, "Too odd", 7] } }, "Too long; Too odd"],
  [400, { text: "no json" }, "no json"],
  [500, { text: HTML }, OWN],
  [502, { text: "Bad gateway</BODY>" }, OWN],
  [404, { body: { detail: " <b>Gone</b>" } }, OWN],
  [400, { body: { detail: 7 } }, OWN],
  [504, { body: { message: "Endpoint request timed out" } }, OWN],
  [502, { text: '{"detail": "cut o' }, OWN],
  [409, { body: { detail: '{"code": 7}' } }, OWN],
  [500, { body: { detail: "INTERNAL_ERROR" } }, OWN],
  [500, { body: null }, OWN],
  [500, {}, OWN],
  [200, { text: HTML }, OWN],
  [200, { body: null }, OWN],
])("a %i with %j reads %j", async (status, answer, words) => {
  controls.answerNext({ path: PATH, status, ...answer });
  const failure = await ask(session, "GET", ME, anyRecord).catch((error: unknown) => error);
  expect(failure).toMatchObject({ status });
  expect(failureText(failure, OWN)).toBe(words);
});

test.each([
  ["nothing", { status: 204 }],
  ["a text", { text: "fine" }],
])("%s is a success where no answer is read, and a failure where one is", async (_, answer) => {
  controls.answerNext({ path: PATH, times: 2, ...answer });
  await ask(session, "POST", ME, nothing);
  await expect(ask(session, "GET", ME, anyRecord)).rejects.toMatchObject({ message: "" });
});

test("a web page in the server's place is always a failure", async () => {
  controls.answerNext({ path: PATH, text: " <html>Back soon</html>" });
  const failure = { name: "ApiError", status: 200, message: "" };
  await expect(ask(session, "POST", ME, nothing)).rejects.toMatchObject(failure);
});

test("a server that stays silent is given up", async () => {
  controls.answerNext({ path: PATH, never: true });
  const slashed = { ...session, apiBaseUrl: `${session.apiBaseUrl}//` };
  await expect(ask(slashed, "GET", ME, nothing, { timeoutMs: 20 })).rejects.toMatchObject({
    status: 0,
    message: `Timed out after 0s (${session.apiBaseUrl}${PATH})`,
    words: "Timed out after 0s",
  });
});

test.each([
  ["https://own.example//", "https://own.example/api/v1/me"],
  ["", "https://kiru-zolt.example/api/v1/me"],
])("with the base %j the request goes to %s", async (apiBaseUrl, url) => {
  await ask({ ...session, apiBaseUrl }, "GET", ME, nothing).catch(() => {});
  expect(fetch).toHaveBeenLastCalledWith(url, expect.anything());
});

test("a body is announced, and nothing is when there is none", async () => {
  const anybody = { ...session, deviceKey: "" };
  await ask(anybody, "PATCH", ME, nothing, { body: {} }).catch(() => {});
  await ask(anybody, "GET", ME, nothing).catch(() => {});
  const [withBody, without] = controls.requests().slice(-2);
  expect(withBody?.headers).toEqual({
    Accept: "application/json",
    "Content-Type": "application/json",
  });
  expect(without?.headers).toEqual({ Accept: "application/json" });
});
