/*
 * Tests practising alone through the HTTP routes, moving the clock of the world by hand. One test
 * covers how a clock ends a practice, the other how a new practice ends the open one and how holds
 * are kept.
 */
import { MINUTE, SECOND } from "../clock";
import { startWithPhones } from "../testing-phones";

const PRACTICE = "/api/v1/battlezone/fighters/practice/";

test("a practice is ended by its clock, and its last rep still counts", async () => {
  const { controls, asha } = startWithPhones();
  const desk = async () => (await asha("GET", PRACTICE)).body;
  // Squats come first in the table of lifts, so they are the first of the totals.
  const { total } = (await desk()).totals[0];
  const { id } = (await asha("POST", PRACTICE, { fight_type: "squat", minutes: 2 })).body;
  const addRep = async () => (await asha("POST", `${PRACTICE}${id}/squat/`, {})).body;
  controls.advanceTime(MINUTE);
  expect(await addRep()).toMatchObject({ phase: "live", rep_count: 1, clock_seconds: 60 });
  expect((await desk()).open).toMatchObject({ id });

  // Now 2:03 have passed on a clock of 2:00. That is within the 5 seconds of grace, so the rep
  // counts although the practice has ended.
  controls.advanceTime(MINUTE + 3 * SECOND);
  expect(await addRep()).toMatchObject({ phase: "ended", rep_count: 2, clock_seconds: 0 });
  // At 2:08 the grace is over: the request still succeeds, but the count stays at 2.
  controls.advanceTime(5 * SECOND);
  expect((await addRep()).rep_count).toBe(2);
  const { open, sessions, totals } = await desk();
  expect([open, sessions[0].id, totals[0].total]).toEqual([null, id, total + 2]);
});

test("a new practice ends the open one, and the longest hold is kept", async () => {
  const { leo } = startWithPhones();
  const begin = async () =>
    (await leo("POST", PRACTICE, { fight_type: "blink", minutes: null })).body.id;
  const first = await begin();
  // The second hold is cut to one hour, 3,600,000 ms, and the shorter third one doesn't replace
  // it.
  for (const hold_ms of [4000, 9_000_000, 2000]) {
    await leo("POST", `${PRACTICE}${first}/hold/`, { hold_ms });
  }
  const second = await begin();
  expect((await leo("GET", `${PRACTICE}${first}/`)).body).toMatchObject({
    phase: "ended",
    hold_ms: 3_600_000,
  });
  expect((await leo("POST", `${PRACTICE}${second}/leave/`, {})).body).toMatchObject({
    open: null,
    sessions: [{ id: second }, { id: first }],
  });
});
