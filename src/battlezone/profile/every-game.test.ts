import { startServer } from "../../services/testing";
import { LIFTS } from "../core/lift-table";
import { PRACTISED_GAMES } from "../core/zone-games";
import { challengeLifts } from "./booking/booking-rules";
import { postChallenge } from "./booking/bookings-client";
import {
  addPracticeRep,
  leavePractice,
  savePracticeHold,
  startPractice,
} from "./practice/practice-client";
import { PRACTICE_LIFTS } from "./practice/practice-kinds";
import { totalFor } from "./practice/practice-rules";

// Under a name that the server doesn't know, a game would read 0 for good.

const { session } = startServer();

test.each(PRACTICE_LIFTS)("the server adds up who practises %s", async (lift) => {
  const { id } = await startPractice(session, lift, null);
  const before = totalFor(await leavePractice(session, id), lift);
  const next = await startPractice(session, lift, null);
  await addPracticeRep(session, next.id);
  expect(totalFor(await leavePractice(session, next.id), lift)).toBe(before + 1);
});

test.each(PRACTISED_GAMES)("the server keeps a hold of %s", async (game) => {
  const { id } = await startPractice(session, game, null);
  const run = await savePracticeHold(session, id, 5000);
  expect(run).toMatchObject({ fight_type: game, hold_ms: 5000 });
});

test.each(challengeLifts)("the server takes a challenge to %s", async (fight_type) => {
  const starts_at = new Date(Date.now() + 60_000).toISOString();
  const challenge = { opponent_id: "priya", starts_at, length_minutes: 2, instant: true };
  await postChallenge(session, { ...challenge, fight_type });
});

test("the server tells each count that a fighter's page shows", async () => {
  const headers = { Authorization: `Bearer ${session.deviceKey}` };
  const answer = await fetch(`${session.apiBaseUrl}/api/v1/battlezone/fighters/`, { headers });
  const [fighter] = await answer.json();
  const fields = Object.values(LIFTS).flatMap(({ total }) => total?.field ?? []);
  expect(Object.keys(fighter)).toEqual(expect.arrayContaining(fields));
});
