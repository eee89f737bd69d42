import { startServer } from "../testing";
import { request } from "./core-request";

const { baseUrl, controls } = startServer();
const PATH = "/api/v1/me";
const HTML = "<!doctype html><html><body>Bad gateway</body></html>";

test.each([
  [400, { body: { detail: "Pick another name" } }, "Pick another name"],
  [402, { body: { detail: "You are out of credits" } }, "You are out of credits"],
  [400, { body: { detail: [{ msg: "Too long" }, "Too odd", 7] } }, "Too long; Too odd"],
  [400, { text: "no json" }, "no json"],
  [500, { text: HTML }, "could not load (500)"],
  [502, { text: "Bad gateway</BODY>" }, "could not load (502)"],
  [404, { body: { detail: " <b>Gone</b>" } }, '{"detail":" <b>Gone</b>"}'],
  [400, { body: { detail: 7 } }, '{"detail":7}'],
])("a %i with %j says %j", async (status, answer, message) => {
  controls.answerNext({ path: PATH, status, ...answer });
  await expect(request(baseUrl, "", "GET", PATH)).rejects.toMatchObject({ status, message });
});

test("a failure without a body says what the status means", async () => {
  const reply = new Response(null, { status: 502, statusText: "Bad Gateway" });
  jest.mocked(fetch).mockResolvedValueOnce(reply);
  await expect(request(baseUrl, "", "GET", PATH)).rejects.toMatchObject({ message: "Bad Gateway" });
});

test.each([
  [{ status: 204 }, null],
  [{ text: "fine" }, { detail: "fine" }],
])("a success with %j reads as %j", async (answer, value) => {
  controls.answerNext({ path: PATH, ...answer });
  expect(await request(baseUrl, "", "POST", PATH, {})).toEqual(value);
});

test("a server that stays silent is given up", async () => {
  controls.answerNext({ path: PATH, never: true });
  await expect(request(`${baseUrl}//`, "", "GET", PATH, undefined, 20)).rejects.toMatchObject({
    status: 0,
    message: `Timed out after 0s (${baseUrl}${PATH})`,
  });
});

test.each([
  ["https://own.example//", "https://own.example/api/v1/me"],
  ["", "https://kiru-zolt.example/api/v1/me"],
])("with the base %j the request goes to %s", async (base, url) => {
  await request(base, "", "GET", PATH).catch(() => {});
  expect(fetch).toHaveBeenLastCalledWith(url, expect.anything());
});

test("a body is announced, and nothing is when there is none", async () => {
  await request(baseUrl, "", "PATCH", PATH, {}).catch(() => {});
  await request(baseUrl, "", "GET", PATH).catch(() => {});
  const [withBody, without] = controls.requests().slice(-2);
  expect(withBody?.headers).toEqual({
    Accept: "application/json",
    "Content-Type": "application/json",
  });
  expect(without?.headers).toEqual({ Accept: "application/json" });
});
