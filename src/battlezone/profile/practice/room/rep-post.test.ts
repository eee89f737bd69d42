import { createRepPost } from "./rep-post";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const refuse = () => Promise.reject(new Error("Full"));
const never = () => new Promise<void>(() => {});

/** Whether somebody who leaves now has got away after so long. */
async function closes(post: ReturnType<typeof createRepPost>, afterMs: number): Promise<boolean> {
  let isClosed = false;
  void post.close().then(() => {
    isClosed = true;
  });
  await jest.advanceTimersByTimeAsync(afterMs);
  return isClosed;
}

test("nobody waits for reps that have been sent, or were refused", async () => {
  const post = createRepPost(5000);
  for (const send of [async () => {}, refuse]) {
    post.add();
    await post.send(send).catch(() => {});
  }
  expect(await closes(post, 0)).toBe(true);
});

test("who leaves waits for the last rep", async () => {
  const post = createRepPost(5000);
  post.add();
  post.add();
  void post.send(async () => {});
  setTimeout(() => void post.send(async () => {}), 3000);
  expect(await closes(post, 2900)).toBe(false);
  expect(await closes(post, 200)).toBe(true);
});

test("a server that is silent holds nobody, and hears of no more", async () => {
  const post = createRepPost(5000);
  post.add();
  post.add();
  void post.send(never);
  expect(await closes(post, 4900)).toBe(false);
  await jest.advanceTimersByTimeAsync(200);
  const late = jest.fn(never);
  await post.send(late);
  expect(late).not.toHaveBeenCalled();
});
