import { startServer } from "../testing";
import { ask } from "./ask";
import { path } from "./path";
import { nothing, record } from "./record-reader";

const { session, controls } = startServer();
const PATH = "/api/v1/me";
const ME = path`/api/v1/me`;
const HTML = "<!doctype html><html><body>Bad gateway</body></html>";

test.each([
  [400, { body: { detail: "Pick another name" } }, "Pick another name"],
  [402, { body: { detail: "You are out of credits" } }, "You are out of credits"],
  [400, { body: { detail: [{ msg: "Too long" }, "Too odd", 7] } }, "Too long; Too odd"],
  [400, { text: "no json" }, "no json"],
  [500, { text: HTML }, "could not load (500)"],
  [502, { text: "Bad gateway</BODY>" }, "could not load (502)"],
  [404, { body: { detail: " <b>Gone</b>" } }, "could not load (404)"],
  [400, { body: { detail: 7 } }, "could not load (400)"],
  [504, { body: { message: "Endpoint request timed out" } }, "could not load (504)"],
  [502, { text: '{"detail": "cut o' }, "could not load (502)"],
  [409, { body: { detail: '{"code": 7}' } }, "could not load (409)"],
])("a %i with %j says %j", async (status, answer, message) => {
  controls.answerNext({ path: PATH, status, ...answer });
  await expect(ask(session, "GET", ME, nothing)).rejects.toMatchObject({ status, message });
});

test("a failure without a body says what the status means", async () => {
  const reply = new Response(null, { status: 502, statusText: "Bad Gateway" });
  jest.mocked(fetch).mockResolvedValueOnce(reply);
  await expect(ask(session, "GET", ME, nothing)).rejects.toMatchObject({ message: "Bad Gateway" });
});

test.each([
  ["nothing", { status: 204 }],
  ["a text", { text: "fine" }],
])("%s is a success where no answer is read, and a failure where one is", async (_, answer) => {
  controls.answerNext({ path: PATH, times: 2, ...answer });
  await ask(session, "POST", ME, nothing);
  await expect(ask(session, "GET", ME, record)).rejects.toMatchObject({ message: "" });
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
