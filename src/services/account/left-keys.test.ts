import { waitFor } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { pass, passSlowly } from "../../ui/testing";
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
  ["can't answer at first", { status: 503, times: 2 }, {}, [503, 503, 204]],
  ["has dropped it already", { status: 401, times: 9 }, {}, [401, 401, 401, 401]],
  ["knows nobody for five seconds", null, { keysAwayMs: 5000 }, [401, 401, 401, 204]],
])("a key is dropped, and then gone from the phone, by a server that %s", async (...row) => {
  const [, answer, manners, statuses] = row;
  const { controls, stored, calls } = leftBehind();
  if (answer) controls.answerNext({ path: REVOKE, ...answer });
  controls.behave(manners);
  void tellLeftKeys();
  await pass(1000);
  expect(ownTexts(stored).app_left_keys).not.toBe("");
  await passSlowly(20_000);
  expect(calls().map(({ status }) => status)).toEqual(statuses);
  expect(ownTexts(stored).app_left_keys).toBe("");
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
  await pass(20);
  expect(fetchSession).not.toHaveBeenCalled();
  letGo();
  await Promise.all([telling, entering]);
  expect(fetchSession).toHaveBeenCalledTimes(1);
});
