import { allItems } from "../../services/http/walk-pages";
import { startServer } from "../../services/testing";
import { fetchThreads } from "../../services/writing/threads-client";
import { peopleOf } from "./people";

const MINUTE = 60_000;

test.each([0, 3, 8, 16])(
  "neighbours have different faces, also %i minutes into a visit",
  async (minutes) => {
    const { session, controls } = startServer();
    controls.advanceTime(minutes * MINUTE);
    const people = peopleOf(await allItems((before) => fetchThreads(session, before)));
    expect(people.length).toBeGreaterThan(20);
    // Two stand side by side: the next two are neighbours.
    const alike = people.filter(({ portrait }, at) =>
      people.slice(at + 1, at + 3).some((next) => next.portrait === portrait),
    );
    expect(alike.map(({ name }) => name)).toEqual([]);
  },
);
