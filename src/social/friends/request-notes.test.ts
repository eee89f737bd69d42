import { act, renderHook } from "@testing-library/react-native";
import { searchFriends } from "../../services/friends/friends-client";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { pass } from "../../ui/testing";
import { nextNote, noteFor } from "./request-notes";
import { useFriendActions } from "./use-friend-actions";

/** The user types notes, asks people and comes back later, while calls are slow or lost. */
test.each(walkSeeds())("walk %i sends each note to one person, and loses none", async (seed) => {
  const roll = dice(seed);
  const { session } = startServer();
  const { deviceKey } = session;
  const { calls } = jest.mocked(globalThis.fetch).mockClear().mock;
  const search = searchFriends(session, "a");
  await pass(10);
  const people = (await search).filter(({ relation }) => relation === "none");
  expect(people.length).toBeGreaterThan(2);
  const network = slowNetwork(roll);
  const open = () => renderHook(() => useFriendActions(session, "", async () => true));
  let screen = open();
  const next = nextNote(deviceKey);
  const sent = (): { user_id: string; note: string }[] =>
    calls
      .filter(([url, options]) => options?.method === "POST" && /requests$/.test(String(url)))
      .map(([, options]) => JSON.parse(String(options?.body)));
  /** Whom each note is for; "" for whoever is asked next. */
  const meant = new Map<string, string>();

  for (let step = 0; step < 40; step += 1) {
    const person = people[Math.floor(roll() * people.length)];
    if (!person) continue;
    const { user_id } = person;
    const theirs = noteFor(deviceKey, user_id);
    const what = roll();
    if (what < 0.3 && !next.get()) {
      meant.set(`#${step}`, "");
      act(() => next.type(` #${step} `));
    } else if (what < 0.4 && !theirs.get()) {
      meant.set(`#${step}`, user_id);
      act(() => theirs.type(`#${step}`));
    } else if (what < 0.85) {
      const stood = theirs.get().trim();
      const before = sent().length;
      act(() => void screen.result.current.act("add", person));
      await pass();
      // Whoever is being asked already isn't asked twice.
      expect([[], [{ user_id, note: stood }]]).toContainEqual(sent().slice(before));
      if (sent().length > before && stood) {
        expect(["", user_id]).toContain(meant.get(stood));
        meant.set(stood, user_id);
      }
    } else if (what < 0.9) {
      screen.unmount();
      screen = open();
    }
    await pass(roll() < 0.4 ? 0 : roll() * 2500);
  }
  network.isCalm = true;
  await pass(20_000);

  const arrived = network.arrived.map(({ body }) => body && JSON.parse(body).note);
  for (const [note, userId] of meant) {
    const field = userId ? noteFor(deviceKey, userId) : next;
    if (!arrived.includes(note)) expect(field.get().trim()).toBe(note);
  }
});
