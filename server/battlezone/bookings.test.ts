/*
 * Plays challenges through the routes with two phones and a clock moved by hand: instant fights,
 * counter-offers, calling off, and who may answer when. Each test builds its own start, and
 * answers by fighters who act by themselves appear only after the clock has been advanced.
 */
import { DAY, HOUR, isoTime, MINUTE, SECOND } from "../clock";
import { type Phone, startWithPhones } from "../testing-phones";

const BOOKINGS = "/api/v1/battlezone/bookings/";

function start() {
  const { controls, asha, leo } = startWithPhones();
  // Resolves to the new id, or to undefined when the challenge is refused. Extra fields override
  // the defaults.
  const challenge = async (phone: Phone, opponent_id: string, fields = {}) => {
    const starts_at = isoTime(controls.now() + DAY);
    const body = { opponent_id, starts_at, length_minutes: 2, fight_type: "squat", ...fields };
    return (await phone("POST", BOOKINGS, body)).body.id;
  };
  const request = async (phone: Phone, id: string) => {
    const { requests, blocks } = (await phone("GET", BOOKINGS)).body;
    // A request carries the id itself, a block carries it as request_id, so one test finds both.
    // Without a battle, block stays undefined.
    const sameId = (entry: { id?: string; request_id?: string }) =>
      [entry.id, entry.request_id].includes(id);
    return { ...requests.find(sameId), block: blocks.find(sameId) };
  };
  const step = (phone: Phone, id: string, name: string, body = {}) =>
    phone("POST", `${BOOKINGS}${id}/${name}/`, body);
  return { controls, asha, leo, challenge, request, step };
}

test("a fight at once begins two minutes after it is accepted", async () => {
  const { controls, asha, challenge, request } = start();
  const id = await challenge(asha, "arjun", { instant: true });
  expect((await request(asha, id)).status).toBe("waiting");
  // Longer than the four seconds of thinking. Arjun has no entry in MANNERS, so he accepts.
  controls.advanceTime(10 * SECOND);
  const { block } = await request(asha, id);
  const { battles } = (await asha("GET", "/api/v1/battlezone/battles/")).body;
  const battle = battles.find(({ block_id }: { block_id: string }) => block_id === block.id);
  expect(battle).toMatchObject({ instant: true, length_minutes: 2, countdown_seconds: 120 });
});

test("a fight at once can be accepted for an hour", async () => {
  const { controls, asha, leo, challenge, request, step } = start();
  await leo("POST", "/api/v1/battlezone/fighters/requests/", { name: "Leo" });
  const id = await challenge(leo, "asha", { instant: true });
  // Far beyond the two minutes of lead plus the hour of grace, so accepting fails and leaves the
  // challenge waiting.
  controls.advanceTime(2 * DAY);
  expect((await step(asha, id, "accept")).status).toBe(400);
  expect(await request(asha, id)).toMatchObject({ status: "waiting", block: undefined });
});

test("other starts are offered, one is picked, and the fight can be called off", async () => {
  const { controls, asha, challenge, request, step } = start();
  const id = await challenge(asha, "sofia");
  controls.advanceTime(5 * SECOND);
  const { status, proposals } = await request(asha, id);
  expect([status, proposals.length]).toEqual(["countered", 3]);
  // An hour from now is a valid start, but the offers lie 1, 3 and 24 hours after the one asked
  // for, a day ahead.
  expect((await step(asha, id, "pick", { starts_at: isoTime(controls.now() + HOUR) })).status).toBe(
    400,
  );
  await step(asha, id, "pick", { starts_at: proposals[1] });
  expect((await request(asha, id)).block.starts_at).toBe(proposals[1]);
  await step(asha, id, "reject");
  expect(await request(asha, id)).toMatchObject({
    status: "rejected",
    you_rejected: true,
    block: undefined,
  });
});

test("users challenge each other, and only whom it concerns can answer", async () => {
  const { controls, asha, leo, challenge, request, step } = start();
  // Leo is no fighter yet, so the challenge is refused and has no id.
  expect(await challenge(leo, "asha")).toBeUndefined();
  await leo("POST", "/api/v1/battlezone/fighters/requests/", { name: "Leo" });
  const id = await challenge(leo, "asha");
  // Nobody answers for Asha, however long the thinking time is exceeded.
  controls.advanceTime(MINUTE);
  expect(await request(asha, id)).toMatchObject({ status: "waiting", you_challenged: false });
  expect((await step(leo, id, "accept")).status).toBe(403);
  controls.advanceTime(2 * DAY);
  expect((await step(asha, id, "accept")).status).toBe(400);
  // Declining has no time limit, unlike accepting. It also ends the waiting, which is why
  // withdrawing then gets 409.
  expect((await step(asha, id, "decline")).status).toBe(200);
  expect((await step(leo, id, "withdraw")).status).toBe(409);
});
