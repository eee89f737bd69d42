import { createCheckReports } from "./check-reports";

const good = { brightness: true, distance: true };
const dark = { brightness: false, distance: true };

let answers: ((worked: boolean) => void)[] = [];
const send = jest.fn(
  () =>
    new Promise<boolean>((answer) => {
      answers.push(answer);
    }),
);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  answers = [];
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

test("only what has changed is sent, at most every 400 ms", async () => {
  const report = createCheckReports(send);
  void report(good);
  answers[0]?.(true);
  await pass(399);
  void report(dark);
  expect(send).toHaveBeenCalledTimes(1);
  await pass(1);
  void report(good);
  expect(send).toHaveBeenCalledTimes(1);
  void report(dark);
  expect(send).toHaveBeenLastCalledWith(dark);
});

test("while one is under way none waits behind it", async () => {
  const report = createCheckReports(send);
  void report(good);
  await pass(5000);
  void report(dark);
  answers[0]?.(true);
  await pass(0);
  expect(send).toHaveBeenCalledTimes(1);
  void report(dark);
  expect(send).toHaveBeenCalledTimes(2);
});

test("a refused one is sent again after two seconds", async () => {
  const report = createCheckReports(send);
  void report(good);
  answers[0]?.(false);
  await pass(1999);
  void report(good);
  expect(send).toHaveBeenCalledTimes(1);
  await pass(1);
  void report(good);
  expect(send).toHaveBeenCalledTimes(2);
});
