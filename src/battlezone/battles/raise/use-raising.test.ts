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
  type Battle,
  joinBattle,
  loadBattle,
  reportCheck,
} from "../../core/clients/battles-client";
import { setFollowing } from "../../core/clients/use-fighter-list";
import { liveFight } from "../live-fight";
import type { Contender } from "./raise-offer";
import { useRaising } from "./use-raising";

afterEach(() => jest.restoreAllMocks());

test.each([
  ["", 1],
  [", also when for a while nobody can tell", 2],
])("who follows a fighter of the fight isn't told that it failed%s", async (_, lostLooks) => {
  const { signIn, controls } = startServer();
  const leo = signIn("leo@kiru.example");
  const id = controls.arrangeBattle("asha@kiru.example", { startsIn: 100 });
  const live = liveFight(leo, await joinBattle(leo, id));
  const { result } = renderHook(() => useRaising(leo, live));
  const path = `/api/v1/battlezone/battles/${id}/`;
  controls.answerNext({ path, method: "GET", status: 504, text: "", times: lostLooks });
  act(() => result.current.follow({ id: "asha", name: "Asha" } as Contender));
  await pass(500);
  await act(() => live.refresh());
  expect(live.record.get().fight).toMatchObject({ you_follow_challenger: true });
  expect(result.current.error).toBe("");
});

test.each(walkSeeds())("walk %i: volts are spent as often as they were sent", async (seed) => {
  const { signIn, controls } = startServer();
  keepServerInTime(controls);
  const [leo, asha] = [signIn("leo@kiru.example"), signIn("asha@kiru.example")];
  const id = controls.arrangeBattle("asha@kiru.example", { startsIn: 1, lasts: 3600 });
  for (const who of [asha, leo]) await joinBattle(who, id);
  await reportCheck(asha, id, { frame: true, brightness: true, distance: true });
  await setFollowing(leo, "asha", true);
  await pass(2000);
  const begun = await loadBattle(leo, id);
  expect(begun.fight.phase).toBe("live");

  const roll = dice(seed);
  const network = slowNetwork(roll);
  /** Opens the fight as it is now, as soon as it can be read. */
  const open = async () => {
    await pass(30_000);
    let battle: Battle | null = null;
    while (!battle) {
      const asked = loadBattle(leo, id).catch(() => null);
      await pass(6000);
      battle = await asked;
    }
    const live = liveFight(leo, battle);
    return { live, ...renderHook(() => useRaising(leo, live)) };
  };

  let view = await open();
  let meant = 0;
  const owed = () => meant - view.live.record.get().fight.you_raised;
  /** Who sees that their volts weren't taken sends the same again. */
  const raise = () => {
    if (view.result.current.isBusy) return;
    const isLow = meant + 3 > begun.purse_balance;
    if (owed() === 0) meant += isLow ? 0 : 1 + Math.floor(roll() * 3);
    if (owed() === 0) return;
    act(() => view.result.current.changeBy(owed() - view.result.current.volts));
    act(() => view.result.current.raise());
  };
  for (let step = 0; step < 25; step++) {
    const what = roll();
    if (what < 0.5) raise();
    else if (what < 0.8) void view.live.refresh();
    else if (what < 0.87) {
      view.unmount();
      view = await open();
    }
    await pass(roll() < 0.35 ? 0 : roll() * 5000);
  }
  await pass(30_000);
  network.isCalm = true;
  raise();
  await pass(1000);

  const [{ fight, purse_balance }] = await Promise.all([loadBattle(leo, id), pass(100)]);
  expect([fight.you_raised, purse_balance]).toEqual([meant, begun.purse_balance - meant]);
});
