import { pass } from "../../ui/testing";
import { fetchMe } from "../account/account-client";
import { createFind, deleteFind, getFind } from "../finds/finds-client";
import { startServer } from "../testing";
import { onSessionEnd } from "./ended-sessions";
import { LONGEST_LAG_MS } from "./just-told";

const ME = "/api/v1/me";

test.each([
  ["whose reads know a new key 0.1 s later", { keyLagMs: 100 }, "Asha Menon"],
  ["that knows nobody for five seconds", { keysAwayMs: 5000 }, "Asha Menon"],
  ["that goes on refusing a key", { keysAwayMs: 60_000 }, "out"],
])("a server %s: %#", async (_, manners, outcome) => {
  const { session, controls } = startServer();
  controls.behave(manners);
  const ended = jest.fn();
  const stop = onSessionEnd(ended);
  // Whoever else is refused meanwhile waits for the same answer.
  const calls = [1, 2, 3, 4].map(() =>
    fetchMe(session).then(
      ({ user }) => user?.display_name,
      () => "out",
    ),
  );
  await pass(500);
  await pass(1500);
  await pass(5000);
  expect(await Promise.all(calls)).toEqual(Array(4).fill(outcome));
  expect(ended.mock.calls).toMatchObject(
    outcome === "out" ? [[{ deviceKey: session.deviceKey, isRefused: true }]] : [],
  );
  const asked = controls.requests().filter(({ path }) => path === ME);
  expect(asked.length).toBeLessThanOrEqual(4 + 3 + 4);
  stop();
});

test("what was made just now can't be missing, and what was deleted can", async () => {
  const { session, controls } = startServer();
  controls.behave({ lagMs: 2 * LONGEST_LAG_MS });
  const made = await createFind(session, { text: "Oolong" });
  const read = getFind(session, made.id);
  for (let second = 0; second < 12; second += 1) await pass(1000);
  expect(await read).toMatchObject({ id: made.id });

  controls.behave({});
  await deleteFind(session, made.id);
  await expect(getFind(session, made.id)).rejects.toMatchObject({ status: 404 });
});
