import { startOnlinePhone } from "./phone/network";

beforeEach(() => jest.useFakeTimers());
const pass = (ms = 1000) => jest.advanceTimersByTimeAsync(ms);

const FIGHT = "kiru://zone/fights/imran-greta";

test("who leaves a live room while it still connects has left it, and nothing complains", async () => {
  const { press, sockets, complaints } = startOnlinePhone("asha@kiru.example", { link: FIGHT });
  await pass();
  expect(sockets).toEqual([expect.objectContaining({ isClosed: false })]);
  press("Continue");
  await pass();
  press("Leave this battle");
  await pass();
  expect(sockets).toEqual([expect.objectContaining({ isClosed: true })]);
  expect(complaints).toEqual([]);
});

test("a live room that the server doesn't know is tried every 4 seconds, and the user is told", async () => {
  const { tell, sockets, texts } = startOnlinePhone("asha@kiru.example", { link: FIGHT });
  for (let second = 0; second < 12; second += 1) {
    await pass();
    for (const { id } of sockets) tell("websocketFailed", { id, message: "404 Not Found" });
  }
  expect(sockets).toHaveLength(3);
  expect(texts()).toContain("Could not open sound");
});

test.each(["WebRTCModule", "LivekitReactNativeModule", "NativeRNFBTurboApp"])(
  "without %s a fight opens all the same",
  async (name) => {
    const { texts, hasEnded, requests } = startOnlinePhone("asha@kiru.example", {
      link: FIGHT,
      host: { [name]: null },
    });
    await pass(10_000);
    expect(texts()).toContain("Imran Siddiqui");
    expect(hasEnded()).toBe(false);
    // What can't open isn't asked for again and again.
    expect(requests.filter((url) => url.endsWith("/token/"))).toHaveLength(1);
  },
);
