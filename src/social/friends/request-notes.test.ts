import { act, renderHook } from "@testing-library/react-native";
import { searchFriends } from "../../services/friends/friends-client";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { pass } from "../../ui/testing";
import { useFriendDeeds } from "./use-friend-deeds";

/** The user types notes, asks people and comes back later, while calls are slow or lost. */
test.each(walkSeeds())("walk %i gives each note to one person alone", async (seed) => {
  const roll = dice(seed);
  const { session } = startServer();
  const { calls } = jest.mocked(globalThis.fetch).mockClear().mock;
  const search = searchFriends(session, "a");
  await pass(10);
  const people = (await search).filter(({ relation }) => relation === "none");
  expect(people.length).toBeGreaterThan(2);
  const network = slowNetwork(roll);
  const open = () => renderHook(() => useFriendDeeds(session, "", async () => true));
  let screen = open();
  expect(screen.result.current.notes.field.get().text).toBe("");
  let typed: string[] = [];

  for (let step = 0; step < 30; step += 1) {
    const { notes, act: ask } = screen.result.current;
    const what = roll();
    if (what < 0.4 && !notes.field.get().text) {
      typed.push(`#${step}`);
      act(() => notes.type(` #${step} `));
    } else if (what < 0.85) {
      act(() => ask("add", people[Math.floor(roll() * people.length)]));
    } else if (what < 0.9) {
      screen.unmount();
      screen = open();
      typed = [];
    }
    await pass(roll() < 0.4 ? 0 : roll() * 2500);
  }
  network.isCalm = true;
  await pass(20_000);

  const sent = calls
    .flatMap(([, options]) => (options?.body ? [JSON.parse(String(options.body))] : []))
    .filter(({ note }) => note);
  const pairs = new Set(sent.map(({ note, user_id }) => `${note} ${user_id}`));
  expect(pairs.size).toBe(new Set(sent.map(({ note }) => note)).size);

  const { notes } = screen.result.current;
  const left = people.flatMap(({ user_id }) => people.map(() => notes.take(user_id)));
  const arrived = network.arrived.map(({ body }) => body && JSON.parse(body).note);
  expect([...left, ...arrived]).toEqual(expect.arrayContaining(typed));
});
