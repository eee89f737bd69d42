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
  const { baseUrl, deviceKey } = startServer();

  expect(await patchMe(baseUrl, deviceKey, { bio: "New here" })).toMatchObject({
    user: { username: "asha_draws", bio: "New here" },
  });
  expect(await fetchMe(baseUrl, deviceKey)).toMatchObject({
    credits_remaining: 186.5,
    user: { id: "asha", bio: "New here" },
  });
});

test("a name is asked for without the spaces around it", async () => {
  const { baseUrl, deviceKey, controls } = startServer();

  const check = await checkUsernameAvailable(baseUrl, deviceKey, " kabir_outdoors ");
  expect(check).toEqual({ available: false, message: expect.any(String) });
  expect(controls.requests().at(-1)?.query).toEqual({ username: "kabir_outdoors" });
});

test.each([
  ["revoked", revokeDeviceKey],
  ["deleted", deleteAccount],
])("the key of a %s sign-in is refused", async (_, end) => {
  const { baseUrl, deviceKey } = startServer();
  await end(baseUrl, deviceKey);
  await expect(fetchMe(baseUrl, deviceKey)).rejects.toMatchObject({ status: 401 });
});

test("a sign-in that has expired gives no device key", async () => {
  const { baseUrl } = startServer();
  await expect(exchangeFirebaseToken(baseUrl, "old")).rejects.toMatchObject({
    status: 401,
    message: "Your sign-in has expired. Try again.",
  });
});

test("only a server that says so is healthy", async () => {
  const { baseUrl, controls } = startServer();
  expect(await health(baseUrl)).toBe(true);
  controls.answerNext({ path: "/health", body: { ok: "true" } });
  expect(await health(baseUrl)).toBe(false);
});
