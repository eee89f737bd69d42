/*
 * Drives the server through callers built from it and through its controls, which stage answers,
 * move the clock and read the request log. The helper start() gives a test its own server with
 * Asha signed in, so no state is shared between tests. Tests about missing keys or the /local
 * routes use a caller without one.
 */
import { DEMO_ACCOUNTS } from "./accounts.seeds";
import { createServer } from "./app";
import { callerOf } from "./testing";

/**
 * Taken by position, so the order of the demo accounts matters here.
 */
const [{ email: ASHA }, { email: LEO }] = DEMO_ACCOUNTS;

function start() {
  const server = createServer();
  return {
    server,
    controls: server.controls,
    call: callerOf(server, server.controls.signIn(ASHA)),
  };
}

test("each server has a world of its own", async () => {
  const [one, other] = [start(), start()];
  await one.call("PATCH", "/api/v1/me", { bio: "Changed" });
  expect((await one.call("GET", "/api/v1/me")).body.user.bio).toBe("Changed");
  expect((await other.call("GET", "/api/v1/me")).body.user.bio).not.toBe("Changed");

  // The reset swaps in a new world, which doesn't know the device key that `call` still sends:
  // hence 401.
  one.controls.reset();
  expect(await one.call("GET", "/api/v1/me")).toMatchObject({ status: 401 });
});

// The key is asked for before a route is looked up, so an unknown path answers 401 under /api/v1
// but 404 elsewhere.
test.each([
  ["GET", "/api/v1/me", undefined, 401],
  ["GET", "/api/v1/nowhere", undefined, 401],
  ["GET", "/nowhere", undefined, 404],
  ["POST", "/api/v1/auth/firebase", undefined, 401],
  ["GET", "/api/v1/app-config", undefined, 200],
])("without a device key %s %s answers %s", async (method, path, body, status) => {
  const answer = await callerOf(createServer())(method, path, body);
  expect(answer.status).toBe(status);
  if (status > 299) expect(answer.body.detail).toMatch(/\.$/);
});

describe("planned answers", () => {
  test("stand in for as many calls as said, then the real answer is back", async () => {
    const { call, controls } = start();
    controls.answerNext({ path: "/api/v1/me", status: 503, times: 2 });
    const statuses = [];
    // One call more than planned, so that the third shows the real answer again.
    for (let count = 0; count < 3; count++) {
      statuses.push((await call("GET", "/api/v1/me")).status);
    }
    expect(statuses).toEqual([503, 503, 200]);
  });

  test("can be meant for one method, and for one query", async () => {
    const { call, controls } = start();
    controls.answerNext({
      path: "/api/v1/me",
      method: "PATCH",
      status: 400,
      body: { detail: "No." },
    });
    controls.answerNext({ path: "/api/v1/threads?before=kabir", body: { items: [] } });
    // A GET neither gets the answer planned for PATCH nor uses it up.
    expect((await call("GET", "/api/v1/me")).status).toBe(200);
    expect((await call("PATCH", "/api/v1/me", {})).body).toEqual({ detail: "No." });
    expect((await call("GET", "/api/v1/threads")).body.items).not.toEqual([]);
    expect((await call("GET", "/api/v1/threads?before=kabir")).body.items).toEqual([]);
  });

  test("can take the place of a real one after the server has acted", async () => {
    const { call, controls } = start();
    const name = { display_name: "Asha M" };
    // With `acts`, the real handler still runs: the name is changed although the caller sees a
    // 504.
    controls.answerNext({ path: "/api/v1/me", method: "PATCH", status: 504, text: "", acts: true });
    expect(await call("PATCH", "/api/v1/me", name)).toMatchObject({ status: 504 });
    expect((await call("GET", "/api/v1/me")).body.user).toMatchObject(name);
  });

  test("that never come leave the caller free to give up", async () => {
    const { server, controls } = start();
    controls.answerNext({ path: "/health", never: true });
    const request = new Request("http://kiru.example/health", { signal: AbortSignal.timeout(20) });
    await expect(server.fetch(request)).rejects.toThrow(/timeout/);
    // The call is logged even though no answer came; status 0 stands for that.
    expect(controls.requests()).toMatchObject([{ path: "/health", status: 0 }]);
  });
});

test("the request log shows what was sent, but no secrets", async () => {
  const { call, controls } = start();
  await call("POST", "/v1/accounts:signInWithPassword?key=web", {
    email: ASHA,
    password: "monsoon",
  });
  const [request] = controls.requests();
  expect(request).toMatchObject({
    method: "POST",
    path: "/v1/accounts:signInWithPassword",
    query: { key: "web" },
    body: { email: ASHA },
    status: 200,
  });
  // Searching the whole entry as JSON finds a password or device key in whatever field it might
  // turn up.
  expect(JSON.stringify(request)).not.toMatch(/monsoon|kiru-device/);
});

test("the controls answer over HTTP too, and stay out of the log", async () => {
  const { server, controls } = start();
  const local = callerOf(server);
  const { device_key } = (await local("POST", "/local/sign-in", { email: LEO })).body;
  await local("POST", "/local/credits", { email: LEO, credits: 7 });
  await local("POST", "/local/app-config", {
    maintenance: { enabled: true, message: "Back soon" },
  });
  await local("POST", "/local/answers", { path: "/health", status: 502 });
  const before = controls.now();
  await local("POST", "/local/time", { advance: 60_000 });

  expect((await callerOf(server, device_key)("GET", "/api/v1/me")).body.credits_remaining).toBe(7);
  expect((await local("GET", "/api/v1/app-config")).body).toMatchObject({
    version: 2,
    data: { maintenance: { enabled: true }, feature_flags: { rooms: true } },
  });
  expect((await local("GET", "/health")).status).toBe(502);
  // At least a minute, not exactly: the clock also runs on while the test does.
  expect(controls.now() - before).toBeGreaterThanOrEqual(60_000);
  // The three are me, app-config and health. The five posts to /local and this read itself don't
  // count.
  expect((await local("GET", "/local/requests")).body).toHaveLength(3);
});
