import { act, renderHook } from "@testing-library/react-native";
import { searchFriends } from "../../services/friends/friends-client";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { pass } from "../../ui/testing";
import { useFriendActions } from "./use-friend-actions";

/** The user types notes, asks people and comes back later, while calls are slow or lost. */
test.each(walkSeeds())("walk %i sends what stands in the field and loses no note", async (seed) => {
  const roll = dice(seed);
  const { session } = startServer();
  const { calls } = jest.mocked(globalThis.fetch).mockClear().mock;
  const search = searchFriends(session, "a");
  await pass(10);
  const people = (await search).filter(({ relation }) => relation === "none");
  expect(people.length).toBeGreaterThan(2);
  const network = slowNetwork(roll);
  const open = () => renderHook(() => useFriendActions(session, "", async () => true));
  let screen = open();
  expect(screen.result.current.notes.field.get()).toBe("");
  const sent = () =>
    calls
      .filter(([url, options]) => options?.method === "POST" && /requests$/.test(String(url)))
      .map(([, options]) => JSON.parse(String(options?.body)).note);
  let typed: string[] = [];

  for (let step = 0; step < 30; step += 1) {
    const { notes, act: ask } = screen.result.current;
    const what = roll();
    if (what < 0.4 && !notes.field.get()) {
      typed.push(`#${step}`);
      act(() => notes.type(` #${step} `));
    } else if (what < 0.85) {
      const stood = notes.field.get().trim();
      const before = sent().length;
      act(() => ask("add", people[Math.floor(roll() * people.length)]));
      await pass();
      // Whoever is being asked already isn't asked twice.
      expect([[], [stood]]).toContainEqual(sent().slice(before));
    } else if (what < 0.9) {
      // By the page's own Back, or because something else takes its place.
      if (what < 0.88) {
        act(notes.leave);
        typed = [];
      }
      screen.unmount();
      screen = open();
    }
    await pass(roll() < 0.4 ? 0 : roll() * 2500);
  }
  network.isCalm = true;
  await pass(20_000);

  const { notes } = screen.result.current;
  // Those whose request has failed since the user left are there, too.
  const left = Array.from({ length: 30 }, () => notes.take());
  const arrived = network.arrived.map(({ body }) => body && JSON.parse(body).note);
  expect([...left, ...arrived]).toEqual(expect.arrayContaining(typed));
});
