import { waitFor } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { ownTexts } from "../shared-store/testing";
import { holdCalls, startServer } from "../testing";
import { fetchMe } from "./account-client";
import { takeKey, tellLeftKeys } from "./left-keys";

const REVOKE = "/api/v1/auth/revoke";

/** Somebody has signed out on a phone without a network, which was started anew since. */
function leftBehind() {
  const server = startServer();
  const { session } = server;
  const app_left_keys = JSON.stringify([session]);
  const phone = fakeKeyboardSide({ settings_json: JSON.stringify({ app_left_keys }) });
  const calls = () => server.controls.requests().filter(({ path }) => path === REVOKE);
  return { ...server, ...phone, calls };
}

test.each([
  [200, false],
  [401, false],
  [503, true],
])("after an answer %i the key is still on the phone: %s", async (status, isLeft) => {
  const { controls, stored } = leftBehind();
  if (status !== 200) controls.answerNext({ path: REVOKE, status });
  await tellLeftKeys();
  expect(ownTexts(stored).app_left_keys !== "").toBe(isLeft);
});

test("a key that the server gives once more stays, whoever is being told of it", async () => {
  const { session, stored, calls } = leftBehind();
  const entering = takeKey(async () => session);
  await Promise.all([entering, tellLeftKeys()]);
  expect(calls()).toHaveLength(0);

  expect(await fetchMe(session)).toHaveProperty("user");
  expect(ownTexts(stored).app_left_keys).toBe("");
});

test("nobody is given a key while one is being dropped", async () => {
  const { session } = leftBehind();
  const letGo = holdCalls("POST", REVOKE);
  const telling = tellLeftKeys();
  await waitFor(() => expect(fetch).toHaveBeenCalled());
  const fetchSession = jest.fn(async () => session);
  const entering = takeKey(fetchSession);
  await new Promise<void>((resolve) => setTimeout(resolve, 20));
  expect(fetchSession).not.toHaveBeenCalled();
  letGo();
  await Promise.all([telling, entering]);
  expect(fetchSession).toHaveBeenCalledTimes(1);
});
