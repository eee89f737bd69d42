import { startOnlinePhone } from "./phone-network";

beforeEach(() => jest.useFakeTimers());
const pass = (ms = 1000) => jest.advanceTimersByTimeAsync(ms);

const FIGHT = "kiru://zone/fights/imran-greta";

test("who leaves a live room while it still connects has left it", async () => {
  const { press, sockets } = startOnlinePhone("asha@kiru.example", FIGHT);
  await pass();
  expect(sockets).toEqual([expect.objectContaining({ isClosed: false })]);
  press("Leave this battle");
  await pass();
  expect(sockets).toEqual([expect.objectContaining({ isClosed: true })]);
});

test.each(["WebRTCModule", "LivekitReactNativeModule"])(
  "without %s a fight opens all the same",
  async (name) => {
    const { texts, hasEnded } = startOnlinePhone("asha@kiru.example", FIGHT, { [name]: null });
    await pass();
    expect(texts()).toEqual(expect.arrayContaining(["Imran Siddiqui", "Could not open sound"]));
    expect(hasEnded()).toBe(false);
  },
);
