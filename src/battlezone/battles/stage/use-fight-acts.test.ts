/*
 * Presses host for two guests at once, against a server that carries out the grant but answers
 * with a failure. One more host, no error and nothing busy must be left at the end.
 */
import { act, renderHook } from "@testing-library/react-native";
import { startServer } from "../../../services/testing";
import { pass } from "../../../ui/testing";
import { joinBattle, loadBattle } from "../../core/clients/battles-client";
import { createLiveRecord } from "../../core/live/live-record";
import { useFightActs } from "./use-fight-acts";

const { session, signIn, controls } = startServer();

test("two quick presses make one person a host, also when the answer is lost", async () => {
  const id = controls.arrangeBattle("asha@kiru.example", { startsIn: 30 });
  await joinBattle(signIn("zoya@kiru.example"), id);
  await joinBattle(signIn("leo@kiru.example"), id);
  const read = () => loadBattle(session, id);
  const live = createLiveRecord(await joinBattle(session, id), read);
  const { result } = renderHook(() => useFightActs(session, live, () => {}));

  const hosts = () => live.record.get().people.filter(({ is_host }) => is_host).length;
  const before = hosts();
  // The answer is 504 although the grant is done, so success can only be found in the people of
  // the fight.
  controls.answerNext({
    path: `/api/v1/battlezone/battles/${id}/host/`,
    status: 504,
    text: "",
    acts: true,
  });
  const guests = live.record.get().people.filter(({ is_host }) => !is_host);
  expect(guests).toHaveLength(2);
  // Both presses fall into one act, before the hook renders again: the second can't rely on a
  // busyKey from a new render to hold it back.
  act(() => {
    for (const guest of guests) result.current.grants.grant("host", guest);
  });
  await pass();
  expect(hosts()).toBe(before + 1);
  expect(result.current.grants).toMatchObject({ busyKey: "", error: "" });
});
