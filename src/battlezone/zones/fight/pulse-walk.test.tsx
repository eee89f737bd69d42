// Somebody puts pulse on a fighter on a slow line that loses calls and answers, and sends again what they
// don't see sent. The fighters have a good line.
import { act, renderHook } from "@testing-library/react-native";
import {
  dice,
  keepServerInTime,
  slowNetwork,
  startServer,
  walkSeeds,
} from "../../../services/testing";
import { pass } from "../../../ui/testing";
import {
  acceptOffer,
  loadZoneFights,
  readyForMatch,
  sendOffer,
} from "../../core/clients/zone-fights-client";
import { createZone, joinZone } from "../../core/clients/zones-client";
import { useTakePart } from "./use-take-part";
import { useZoneFights } from "./use-zone-fights";

afterEach(() => jest.restoreAllMocks());

// The seed feeds one dice for both the network and the sender's choices, and stands in the test's
// name, so a failed walk can be repeated.
test.each(walkSeeds(30))("walk %i: pulse is put in as often as it was sent", async (seed) => {
  const { session: asha, signIn, controls } = startServer();
  keepServerInTime(controls);
  const [zoya, leo] = [signIn("zoya@kiru.example"), signIn("leo@kiru.example")];
  await fetch(`${leo.apiBaseUrl}/api/v1/finds/rooms/sunday-kitchen/join`, {
    method: "POST",
    headers: { authorization: `Bearer ${leo.deviceKey}` },
  });
  const { id } = await createZone(asha, "sunday-kitchen", "Eyes open", "blink");
  for (const guest of [zoya, leo]) await joinZone(guest, id);
  const { outgoing } = await sendOffer(zoya, id, "asha", 1);
  const { current } = await acceptOffer(asha, id, outgoing?.id ?? "");
  await pass(5500);
  for (const fighter of [asha, zoya]) await readyForMatch(fighter, id, current?.id ?? "");
  await pass(5000);

  // Mounted while the line is still good, so that the first load isn't left to chance.
  const view = renderHook(() => {
    const live = useZoneFights(leo, id, true);
    return { fights: live.fights, part: useTakePart(leo, id, live, () => {}) };
  });
  await pass(500);

  // The order counts: the good line is taken before `slowNetwork` sets its own `fetch`, the slow
  // one after, and `go` swaps between them.
  const goodLine = jest.mocked(fetch).getMockImplementation();
  const roll = dice(seed);
  const network = slowNetwork(roll);
  const slowLine = jest.mocked(fetch).getMockImplementation();
  /** Both fighters' phones are heard of all the time. */
  async function go(ms: number) {
    // Steps of at most 5000 ms keep the fighters' loads close together: 12000 goes as 5000, 5000
    // and 2000. The good line is in place only for those loads, then the slow one returns.
    for (let left = ms; left > 0; left -= 5000) {
      await pass(Math.min(5000, left));
      if (goodLine) jest.mocked(fetch).mockImplementation(goodLine);
      await act(async () => {
        for (const fighter of [asha, zoya]) await loadZoneFights(fighter, id);
      });
      if (slowLine) jest.mocked(fetch).mockImplementation(slowLine);
    }
  }

  // The total that the user wants to have put in, to compare with `shown()`, the total that the
  // hook reports.
  let meant = 0;
  const shown = () => view.result.current.fights?.current?.you_pulse ?? 0;
  function send() {
    const { part } = view.result.current;
    if (part.busy) return;
    // A new amount is added only once the last has been seen in full. Until then the missing part
    // is sent again: with 5 meant and 3 shown, 2 go out. Additions are 1 to 3 and stop from 40 on,
    // so the total ends at 42 at most.
    if (shown() === meant && meant < 40) meant += 1 + Math.floor(roll() * 3);
    const id = current?.id ?? "";
    if (shown() < meant) act(() => void part.sendPulse(id, "asha", meant - shown()));
  }
  for (let step = 0; step < 20; step++) {
    send();
    await go(roll() * 5000);
  }
  // Time for late calls to land, then a calm line and one last send if something is still short.
  // The exact comparison fails on pulse counted twice as well as on pulse lost.
  await go(30_000);
  network.isCalm = true;
  await go(5000);
  if (shown() < meant) send();
  await go(5000);
  expect(shown()).toBe(meant);
});
