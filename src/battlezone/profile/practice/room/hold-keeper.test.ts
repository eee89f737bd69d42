import { holdCalls, startServer } from "../../../../services/testing";
import { startPractice } from "../practice-client";
import { createHoldKeeper } from "./hold-keeper";

const { session, controls } = startServer();

async function begin() {
  const run = await startPractice(session, "blink", null);
  const path = `/api/v1/battlezone/fighters/practice/${run.id}/hold/`;
  const sent = () =>
    controls.requests().flatMap((call) => (call.path === path ? [Object(call.body).hold_ms] : []));
  return { keeper: createHoldKeeper(session, run), path, sent };
}

test("the server hears of a running hold in steps, and of its end in full", async () => {
  const { keeper, sent } = await begin();
  for (const length of [400, 450.4, 800, 860]) {
    keeper.keepRunning(length);
    await new Promise<void>((done) => setTimeout(done, 20));
  }
  await keeper.keep(900);
  await keeper.keep(900);
  await keeper.keep(7_200_000);
  expect(sent()).toEqual([450, 860, 900, 3_600_000]);
});

test("a hold that was refused is told again", async () => {
  const { keeper, path, sent } = await begin();
  controls.answerNext({ path, status: 503 });
  await keeper.keep(1000);
  await keeper.keep(1000);
  await keeper.keep(1000);
  expect(sent()).toEqual([1000, 1000]);
});

test("on a slow network a running hold waits for its last call, its end doesn't", async () => {
  const { keeper, sent } = await begin();
  const letGo = holdCalls("POST", "hold/");
  keeper.keepRunning(500);
  keeper.keepRunning(1000);
  const end = keeper.keep(1200);
  letGo();
  await end;
  expect(sent()).toEqual([500, 1200]);
});

test("the last hold reaches the server once there is a line and it isn't busy", async () => {
  const { keeper, path, sent } = await begin();
  controls.answerNext({ path, status: 503 });
  controls.answerNext({ path, status: 429 });
  jest.useFakeTimers();
  jest.mocked(fetch).mockRejectedValueOnce(new TypeError("Network request failed"));
  const closed = keeper.close(1000, 60_000);
  await jest.advanceTimersByTimeAsync(60_000);
  await closed;
  jest.useRealTimers();
  expect(sent()).toEqual([1000, 1000, 1000]);
});
