import { startServer } from "../testing";
import {
  checkUsernameAvailable,
  deleteAccount,
  exchangeFirebaseToken,
  fetchMe,
  health,
  patchMe,
  revokeDeviceKey,
} from "./account-client";

test("the account reads and takes changes", async () => {
  const { session } = startServer();

  expect(await patchMe(session, { bio: "New here" })).toMatchObject({
    user: { username: "asha_draws", bio: "New here" },
  });
  expect(await fetchMe(session)).toMatchObject({
    credits_remaining: 186.5,
    user: { id: "asha", bio: "New here" },
  });
});

test.each([
  [{ credits_remaining: 4 }, { credits_remaining: 4 }],
  [{ credits_remaining: 4, user: { bio: "Hi" } }, { user: { id: "", bio: "Hi" } }],
  [{ user: { id: 7 } }, { user: { id: "7" } }],
])("an account that is told as %j counts as far as it goes", async (body, known) => {
  const { session, controls } = startServer();
  controls.answerNext({ path: "/api/v1/me", body });
  expect(await fetchMe(session)).toMatchObject(known);
});

test("a name is asked for without the spaces around it", async () => {
  const { session, controls } = startServer();

  const check = await checkUsernameAvailable(session, " kabir_outdoors ");
  expect(check).toEqual({ available: false, message: expect.any(String) });
  expect(controls.requests().at(-1)?.query).toEqual({ username: "kabir_outdoors" });
});

test("a name is free unless the server says that it isn't", async () => {
  const { session, controls } = startServer();
  controls.answerNext({ path: "/api/v1/me/username-available", body: {} });
  expect(await checkUsernameAvailable(session, "asha_new")).toEqual({
    available: true,
    message: "",
  });
});

test.each([
  ["revoked", revokeDeviceKey],
  ["deleted", deleteAccount],
])("the key of a %s sign-in is refused", async (_, end) => {
  const { session } = startServer();
  await end(session);
  await expect(fetchMe(session)).rejects.toMatchObject({ status: 401 });
});

test("a sign-in that has expired gives no device key", async () => {
  const { session } = startServer();
  await expect(exchangeFirebaseToken(session.apiBaseUrl, "old")).rejects.toMatchObject({
    status: 401,
    message: "Your sign-in has expired. Try again.",
  });
});

test("only a server that says so is healthy", async () => {
  const { session, controls } = startServer();
  expect(await health(session.apiBaseUrl)).toBe(true);
  controls.answerNext({ path: "/health", body: { ok: "true" } });
  expect(await health(session.apiBaseUrl)).toBe(false);
});
