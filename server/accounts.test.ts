import { DEMO_ACCOUNTS, GOOGLE_ACCOUNTS } from "./accounts.seeds";
import { createServer } from "./app";
import type { LocalServer } from "./controls.types";
import { callerOf } from "./testing";

const [asha, leo] = DEMO_ACCOUNTS;

async function signIn(server: LocalServer, method: string, body: object) {
  const identity = await callerOf(server)("POST", `/v1/accounts:${method}?key=web`, body);
  const exchange = callerOf(server, identity.body.idToken);
  const { device_key } = (await exchange("POST", "/api/v1/auth/firebase", {})).body;
  return { idToken: identity.body.idToken, call: callerOf(server, device_key) };
}

test.each([
  ["signInWithPassword", { email: asha.email, password: "wrong" }, "INVALID_LOGIN_CREDENTIALS"],
  ["signInWithPassword", { email: "x@kiru.example", password: "a" }, "INVALID_LOGIN_CREDENTIALS"],
  ["signUp", { email: asha.email, password: "again" }, "EMAIL_EXISTS"],
  ["signInWithIdp", { postBody: "id_token=google%3Ax%40kiru.example" }, "INVALID_IDP_RESPONSE"],
  ["sendVerificationCode", { phoneNumber: "98450 11234" }, "INVALID_PHONE_NUMBER"],
  ["signInWithPhoneNumber", { sessionInfo: "unknown", code: "123456" }, "SESSION_EXPIRED"],
  ["delete", { idToken: "unknown" }, "INVALID_ID_TOKEN"],
])("%s with %j fails with %s", async (method, body, message) => {
  const answer = await callerOf(createServer())("POST", `/v1/accounts:${method}?key=web`, body);
  expect(answer).toMatchObject({ status: 400, body: { error: { message } } });
});

test("each sign-in has a device key of its own, and a revoked one is refused", async () => {
  const server = createServer();
  const phone = await signIn(server, "signInWithPassword", asha);
  const google = `google:${GOOGLE_ACCOUNTS[0].email}`;
  const tablet = await signIn(server, "signInWithIdp", {
    postBody: `id_token=${encodeURIComponent(google)}&providerId=google.com`,
  });
  const { user } = (await tablet.call("GET", "/api/v1/me")).body;
  expect((await phone.call("GET", "/api/v1/me")).body.user).toEqual(user);

  await phone.call("POST", "/api/v1/auth/revoke");
  expect((await phone.call("GET", "/api/v1/me")).status).toBe(401);
  expect((await tablet.call("GET", "/api/v1/me")).status).toBe(200);
});

test("a code sent to a number leads its owner to the account, once", async () => {
  const server = createServer();
  const identity = (method: string, body: object) =>
    callerOf(server)("POST", `/v1/accounts:${method}?key=web`, body);
  const { sessionInfo, sms } = (
    await identity("sendVerificationCode", { phoneNumber: "+919845011234" })
  ).body;
  const typed = { sessionInfo, code: sms.slice(0, 6) };

  expect((await identity("signInWithPhoneNumber", { sessionInfo, code: "000000" })).status).toBe(
    400,
  );
  const phone = await signIn(server, "signInWithPhoneNumber", typed);
  expect((await phone.call("GET", "/api/v1/me")).body.user.email).toBe(asha.email);
  expect((await identity("signInWithPhoneNumber", typed)).status).toBe(400);
});

test("a deleted account ends on all devices; its identity starts anew until it goes too", async () => {
  const server = createServer();
  const phone = await signIn(server, "signInWithPassword", asha);
  const tablet = await signIn(server, "signInWithPassword", asha);
  await phone.call("DELETE", "/api/v1/me");
  expect((await tablet.call("GET", "/api/v1/me")).status).toBe(401);

  const anew = await signIn(server, "signInWithPassword", asha);
  expect((await anew.call("GET", "/api/v1/me")).body.user).toMatchObject({ username: "" });
  expect((await anew.call("GET", "/api/v1/threads")).body.items).toEqual([]);

  await callerOf(server)("POST", "/v1/accounts:delete?key=web", { idToken: anew.idToken });
  await expect(signIn(server, "signInWithPassword", asha)).resolves.toMatchObject({
    idToken: undefined,
  });
});

test.each([
  ["asha_draws", true],
  ["ASHA_Draws", true],
  ["nobody_yet", true],
  ["kabir_outdoors", false],
  ["Kabir_Outdoors", false],
  ["ab", false],
  ["1st_try", false],
  ["with space", false],
  ["a2345678901234567890x", false],
])("the username %j is available to its owner: %s", async (username, available) => {
  const server = createServer();
  const call = callerOf(server, server.controls.signIn(asha.email));
  const path = `/api/v1/me/username-available?username=${encodeURIComponent(username)}`;
  const check = (await call("GET", path)).body;
  expect(check.available).toBe(available);

  const saved = await call("PATCH", "/api/v1/me", { username });
  expect(saved.status).toBe(available ? 200 : 400);
  if (!available) expect(saved.body.detail).toBe(check.message);
});

test("settings are kept for each account and raise its version", async () => {
  const server = createServer();
  const [ashas, leos] = [asha, leo].map(({ email }) =>
    callerOf(server, server.controls.signIn(email)),
  );
  const patched = await ashas("PATCH", "/api/v1/me/config", { theme: "forest", isAdmin: true });
  expect(patched.body).toMatchObject({
    version: 2,
    data: { theme: "forest", haptic_enabled: false },
  });
  expect(patched.body.data).not.toHaveProperty("isAdmin");
  expect((await ashas("GET", "/api/v1/me/config/version")).body).toEqual({ version: 2 });
  expect((await leos("GET", "/api/v1/me/config")).body).toMatchObject({
    version: 1,
    data: { theme: "ink" },
  });
});
