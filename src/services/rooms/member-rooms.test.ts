/*
 * Walks the list of rooms against queued server answers, to pin what memberRooms gathers and when
 * it stops. Each queued body stands for one page, and its next_cursor decides whether another is
 * asked for. The walk ends at a null cursor, at a repeated one, or after MOST_PAGES.
 */
import { startServer } from "../testing";
import { memberRooms } from "./member-rooms";

const ROOMS = "/api/v1/finds/rooms";

// Room "b" has a blank role and is left out; "a" comes on two pages but is kept once, in its first
// place.
test("the user's rooms come from all pages, each once and without those to join", async () => {
  const { session, controls } = startServer();
  const pages = [
    {
      items: [
        { id: "a", role: "owner" },
        { id: "b", role: " " },
      ],
      next_cursor: "1",
    },
    {
      items: [
        { id: "a", role: "owner" },
        { id: "c", role: "member" },
      ],
      next_cursor: "2",
    },
    { items: [{ id: "d", role: "admin" }], next_cursor: null },
  ];
  for (const body of pages) controls.answerNext({ path: ROOMS, body });
  const soFar: string[] = [];
  // Each call hears the whole list so far, not just the new page, hence "a", "ac", "acd".
  const rooms = await memberRooms(session, (come) => soFar.push(come.map(({ id }) => id).join("")));
  expect(rooms.map(({ id }) => id)).toEqual(["a", "c", "d"]);
  expect(soFar).toEqual(["a", "ac", "acd"]);
});

test("a cursor that repeats ends the walk, and so do a hundred pages", async () => {
  const { session, controls } = startServer();
  const items = [{ id: "a", role: "member" }];
  // The first answer gives the cursor "same" and the second gives it again, so the walk ends after
  // 2 requests, though 99 answers are ready.
  controls.answerNext({ path: ROOMS, body: { items, next_cursor: "same" }, times: 99 });
  await memberRooms(session);
  expect(controls.requests()).toHaveLength(2);

  // The count below must start from nothing, or the 2 requests above would be added to it.
  controls.reset();
  // Every cursor differs here, so only the limit can end the walk: 110 pages are ready and 100 are
  // asked for.
  for (let page = 0; page < 110; page += 1) {
    controls.answerNext({ path: ROOMS, body: { items, next_cursor: `${page}` } });
  }
  await memberRooms(session);
  expect(controls.requests()).toHaveLength(100);
});
