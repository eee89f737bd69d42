import { act, renderHook } from "@testing-library/react-native";
import { forgetDrafts } from "../../services/drafts";
import { forgetKept } from "../../services/kept";
import { memberRooms } from "../../services/rooms/member-rooms";
import { getRoom } from "../../services/rooms/rooms-client";
import { forgetAnswers } from "../../services/server-data/changes";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { passSlowly } from "../../ui/testing";
import { useNewRoom } from "./use-new-room";

afterEach(() => {
  forgetDrafts();
  forgetAnswers();
  forgetKept();
});

test.each(walkSeeds())(
  "walk %i: each room is made once, of what was chosen for it",
  async (seed) => {
    const roll = dice(seed);
    const { session } = startServer();
    const network = slowNetwork(roll);
    const open = () => renderHook(() => useNewRoom(session, true));
    let view = open();
    const form = () => view.result.current;

    /** What a room was to get, by its name, at each press. */
    const pressed = new Map<string, { picked: readonly string[]; reading: readonly string[] }[]>();
    const create = () => {
      const { name, isCreating, picked, reading } = form();
      if (!name || isCreating) return;
      pressed.set(name, [...(pressed.get(name) ?? []), { picked, reading }]);
      void form().create();
    };

    for (let step = 0; step < 40; step += 1) {
      const what = roll();
      const { collections, isCreating, name } = form();
      const shelf = collections[Math.floor(roll() * collections.length)];
      await act(async () => {
        if (what < 0.2) form().typeName(`room ${step}`);
        else if (what < 0.3) form().typeAbout(`about ${step}`);
        else if (what < 0.5) shelf && !isCreating && form().toggleShelf(shelf.category);
        else if (what < 0.75) create();
        else if (what < 0.8) form().leave();
      });
      if (what > 0.9) {
        view.unmount();
        view = open();
      }
      await passSlowly(roll() < 0.35 ? 0 : roll() * 2500);
      // A failure takes nothing along, wherever the user is by then.
      if (isCreating && form().failure && what >= 0.2) expect(form().name).toBe(name);
    }

    await passSlowly(60_000);
    network.isCalm = true;
    const last = form().name;
    await act(async () => create());
    await passSlowly(1000);
    // What was in doubt may have been found in its place.
    await act(async () => create());
    await passSlowly(1000);
    expect([form().name, form().failure]).toEqual(["", ""]);

    const asked = memberRooms(session);
    await passSlowly(200);
    const made = (await asked).filter(({ name }) => name.startsWith("room "));
    if (last) expect(made.map(({ name }) => name)).toContain(last);
    /** What was sent, then changed and sent again is two rooms, should nobody be able to tell. */
    const rooms = new Set<string>();
    for (const { id, name } of made) {
      const told = getRoom(session, id);
      await passSlowly(10);
      const { description, collections } = await told;
      const held = collections.flatMap(({ items }) => items.map((it) => it.find_id));
      rooms.add(JSON.stringify([name, description, held]));
      const isAsPressed = ({
        picked,
        reading,
      }: {
        picked: readonly string[];
        reading: readonly string[];
      }) =>
        picked.every((find) => held.includes(find)) &&
        held.length > picked.length === reading.length > 0;
      expect([name, pressed.get(name)?.some(isAsPressed)]).toEqual([name, true]);
    }
    expect(rooms.size).toBe(made.length);
  },
);
