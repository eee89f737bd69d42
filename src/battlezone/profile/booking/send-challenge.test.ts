import {
  dice,
  keepServerInTime,
  slowNetwork,
  startServer,
  walkSeeds,
} from "../../../services/testing";
import { pass } from "../../../ui/testing";
import { loadBookings } from "./bookings-client";
import { sendChallenge } from "./send-challenge";

const BOOKINGS = "/api/v1/battlezone/bookings/";

afterEach(() => jest.restoreAllMocks());

test.each(walkSeeds())("walk %i: one challenge is one fight", async (seed) => {
  const { session, controls } = startServer();
  keepServerInTime(controls);
  const [known] = await Promise.all([loadBookings(session), pass(5)]);
  const roll = dice(seed);
  const network = slowNetwork(roll);

  const tomorrow = new Date(Date.now() + 24 * 60 * 60_000).toISOString();
  const fights = ["arjun", "priya"].flatMap((opponent_id) =>
    [true, false].map((instant) => ({ opponent_id, instant, told: 0, isUnderWay: false })),
  );
  const press = async (fight: (typeof fights)[number]) => {
    const { opponent_id, instant } = fight;
    const starts_at = instant ? new Date(Date.now() + 60_000).toISOString() : tomorrow;
    const sending = sendChallenge(session, {
      opponent_id,
      starts_at,
      length_minutes: 2,
      fight_type: "jack",
      instant,
    });
    // A second press goes by the first, also from a form that was opened anew.
    const isSecond = fight.isUnderWay;
    fight.isUnderWay = true;
    const isSent = await sending.then(
      () => true,
      () => false,
    );
    fight.isUnderWay = false;
    if (isSent && !isSecond) fight.told += 1;
    return isSent;
  };

  for (let step = 0; step < 20; step++) {
    const fight = fights[Math.floor(roll() * fights.length)];
    if (fight) void press(fight);
    await pass(roll() < 0.35 ? 0 : roll() * 5000);
  }
  await pass(30_000);
  network.isCalm = true;
  // Whoever was told that it failed tries again.
  for (const fight of fights) {
    void press(fight);
    await pass(1000);
  }
  const [{ requests }] = await Promise.all([loadBookings(session), pass(1000)]);
  const own = requests.filter(
    ({ id, you_challenged }) => you_challenged && known.requests.every((old) => old.id !== id),
  );
  const booked = fights.map(
    ({ opponent_id, instant }) =>
      own.filter((fight) => fight.opponent_id === opponent_id && fight.instant === instant).length,
  );
  expect(booked).toEqual(fights.map(({ told }) => told));
});

test("a fight for now that is asked for again once the first is over is another one", async () => {
  const { session, controls } = startServer();
  keepServerInTime(controls);
  const fight = async () => {
    const starts_at = new Date(Date.now() + 60_000).toISOString();
    const plan = { opponent_id: "arjun", length_minutes: 2, fight_type: "jack", instant: true };
    const sending = sendChallenge(session, { ...plan, starts_at }).then(
      () => "sent",
      () => "failed",
    );
    await pass(500);
    // Nobody can tell at first whether it was heard.
    controls.answerNext({ path: BOOKINGS, method: "GET", status: 503, text: "" });
    await pass(2000);
    return sending;
  };
  const lost = { path: BOOKINGS, method: "POST", status: 504, text: "", acts: true };
  controls.answerNext({ ...lost, delayMs: 1000 });
  expect(await fight()).toBe("failed");
  await pass(10_000);
  expect((await loadBookings(session)).blocks).toContainEqual(
    expect.objectContaining({ opponent_id: "arjun", fight_type: "jack" }),
  );
  await pass(10 * 60_000);
  expect(await fight()).toBe("sent");
  const sent = controls.requests().filter(({ method }) => method === "POST");
  expect(sent).toHaveLength(2);
});
