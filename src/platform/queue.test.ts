import { createQueue } from "./queue";

test("a queue that rests keeps nothing of what its last job has answered", async () => {
  jest.requireActual("node:v8").setFlagsFromString("--expose-gc");
  const collectGarbage = jest.requireActual("node:vm").runInNewContext("gc");
  const inTurn = createQueue();
  const seen = await inTurn(async () => ({ messages: [] })).then((answer) => new WeakRef(answer));
  await new Promise(setImmediate);
  collectGarbage();
  expect(seen.deref()).toBeUndefined();
  await inTurn(async () => {});
});
