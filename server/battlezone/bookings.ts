/*
 * Carries a challenge from its creation to an answer and, once agreed, turns it into a battle. The
 * status decides which step is allowed: bookingAt checks it for the routes, answerSoon for
 * fighters who act by themselves. Every agreement, by accepting or by picking a start, ends in
 * book, which arranges the battle and stores its id. From then on the battle list tells whether
 * the fight still stands; the booking's own status remains "booked" even after a call-off.
 */
import { HOUR, isoTime, MINUTE, SECOND } from "../clock";
import {
  accountOf,
  bodyOf,
  createRoutes,
  type RequestContext,
  type Routes,
  textOf,
  textsOf,
} from "../http";
import { actsByItself } from "../people";
import { refuse } from "../refuse";
import { stateOf, type World } from "../world";
import { blockOf } from "./battle-record";
import { arrangeBattle, battlesOf, callerOffOf, callOff } from "./battles";
import type { Booking } from "./booking-record";
import { BOOKINGS, MANNERS } from "./bookings.seeds";
import { LIFTS } from "./lifts";
import { fighterName, fighterOf, requestOf, rosterOf } from "./roster";

/**
 * In minutes, as the request sends it.
 */
const LONGEST = 60;
/**
 * An instant fight begins this long after it is accepted. Until then the same lead gives the
 * booking a provisional start.
 */
const INSTANT_LEAD = 2 * MINUTE;
/** How long those who act by themselves think about an answer. */
const THINKING = 4 * SECOND;

/**
 * Seeded starts and proposals are offsets, so both are moved to the world's beginning.
 */
const bookingsOf = stateOf((world) =>
  BOOKINGS.map(
    ({ starts, minutes, battle = "", proposals = [], instant = false, ...booking }): Booking => ({
      ...booking,
      startsAt: world.clock.startedAt + starts,
      length: minutes * MINUTE,
      instant,
      proposals: proposals.map((start) => world.clock.startedAt + start),
      battle,
    }),
  ),
);

/**
 * Gives undefined for a challenge without a battle and for one whose battle has been called off.
 */
const battleOf = (world: World, { battle }: Booking) =>
  battlesOf(world).find(({ id }) => id === battle);

/** Challenges between fighters, and the battles that come of them. */
export function bookingRoutes(world: World): Routes {
  const routes = createRoutes();
  const now = () => world.clock.now();

  const fighterHere = (context: RequestContext) => {
    const { id } = accountOf(context);
    return fighterOf(world, id) ?? refuse(403, "Become a verified fighter first.");
  };

  /** The challenge, if it stands so and if this is for the asker to decide. */
  const bookingAt = (
    context: RequestContext,
    by: "challenger" | "opponent",
    status: Booking["status"],
  ) => {
    // The order sets the answer: 404 for outsiders, 403 for the wrong one of the two, 409 once the
    // status has moved on.
    const booking = ownBooking(context);
    if (booking[by] !== accountOf(context).id) refuse(403, "This is for the other fighter to do.");
    if (booking.status !== status) refuse(409, "This challenge has been answered.");
    return booking;
  };

  const ownBooking = (context: RequestContext) => {
    const [id, account] = [context.req.param("id"), accountOf(context).id];
    const booking = bookingsOf(world).find((entry) => entry.id === id);
    // Outsiders get the same 404 as for an unknown id, so they don't learn that the challenge
    // exists.
    const isOwn = booking && [booking.challenger, booking.opponent].includes(account);
    return isOwn ? booking : refuse(404, "This challenge is gone.");
  };

  // Returns milliseconds. Text that isn't a date gives NaN and is refused, and so is a start at
  // this very moment.
  const startOf = (sent: unknown) => {
    const start = Date.parse(textOf(sent));
    if (Number.isNaN(start)) refuse(400, "Choose a start.");
    return start > now() ? start : refuse(400, "This start has passed.");
  };

  const book = (booking: Booking, start: number) => {
    const { id, fightType, length, challenger, opponent, instant } = booking;
    // An instant booking ignores the start passed in and counts from the moment of agreement.
    const startsAt = instant ? now() + INSTANT_LEAD : start;
    // Has to come before the assignments, so that a refusal leaves the booking as it was.
    if (startsAt <= now()) refuse(400, "This start has passed.");
    booking.status = "booked";
    booking.startsAt = startsAt;
    booking.battle = `battle-${id}`;
    const plan = { fightType, length, challenger, opponent, instant };
    arrangeBattle(world, { id: booking.battle, startsAt, ...plan });
  };

  /** Those who act by themselves answer what has been put to them. */
  const answerSoon = (booking: Booking, by: string, answer: () => void) => {
    if (!actsByItself(world, by)) return;
    // The status is remembered now and compared later: a challenge withdrawn during the four
    // seconds gets no answer.
    const { status } = booking;
    world.clock.after(THINKING, () => {
      if (booking.status === status) answer();
    });
  };

  const answerChallenge = (booking: Booking) => {
    const { opponent, startsAt, instant } = booking;
    const manner = MANNERS[opponent];
    // Runs from the clock, with no request to refuse. A passed start is therefore declined here,
    // before book could object to it.
    if (manner === "decline" || (!instant && startsAt <= now())) {
      booking.status = "declined";
    } else if (manner === "counter" && !instant) {
      booking.status = "countered";
      // For a start at 18:00 this offers 19:00, 21:00 and 18:00 the next day. An instant challenge
      // is never countered, so such a fighter accepts it.
      booking.proposals = [1, 3, 24].map((hours) => startsAt + hours * HOUR);
    } else {
      book(booking, startsAt);
    }
  };

  const pickFirst = (booking: Booking) => {
    // Takes the first offer still ahead in the order given, which need not be the earliest. If all
    // have passed, the challenge is withdrawn.
    const start = booking.proposals.find((proposal) => proposal > now());
    if (start) book(booking, start);
    else booking.status = "withdrawn";
  };

  routes.get("/battlezone/bookings/", (context) => {
    const { id } = accountOf(context);
    const own = bookingsOf(world).filter(
      ({ challenger, opponent }) => challenger === id || opponent === id,
    );
    const request = requestOf(world, id);
    return context.json({
      you_verified: request?.squat_verified ?? false,
      your_fight_types: (request?.fight_types ?? [])
        .filter(({ verified }) => verified)
        .map(({ fight_type }) => fight_type),
      fighters: rosterOf(world)
        .filter((fighter) => fighter.id !== id)
        .map((fighter) => ({
          user_id: fighter.id,
          name: fighterName(world, fighter.id),
          location: fighter.location,
          fight_types: ["squat"],
        })),
      requests: own.map((booking) => requestRecord(world, id, booking)),
      blocks: own
        .filter((booking) => battleOf(world, booking))
        .map((booking) => blockRecord(world, id, booking)),
    });
  });

  routes.post("/battlezone/bookings/", async (context) => {
    const { id: challenger } = fighterHere(context);
    const body = await bodyOf(context);
    const opponent = textOf(body.opponent_id);
    const minutes = Number(body.length_minutes);
    const fightType = textOf(body.fight_type);
    const instant = body.instant === true;
    if (!fighterOf(world, opponent)) refuse(404, "This fighter has left.");
    if (opponent === challenger) refuse(400, "You can't fight yourself.");
    // Own keys only, so that an inherited name such as "toString" doesn't pass for a lift.
    if (!Object.hasOwn(LIFTS, fightType)) refuse(400, "Choose what you fight with.");
    // Both ends are allowed. Anything that Number can't read becomes NaN and fails the integer
    // test.
    if (!(Number.isInteger(minutes) && minutes >= 1 && minutes <= LONGEST)) {
      refuse(400, "A fight takes 1 to 60 minutes.");
    }
    const booking: Booking = {
      id: crypto.randomUUID(),
      challenger,
      opponent,
      fightType,
      startsAt: instant ? now() + INSTANT_LEAD : startOf(body.starts_at),
      length: minutes * MINUTE,
      instant,
      status: "waiting",
      proposals: [],
      battle: "",
    };
    bookingsOf(world).push(booking);
    answerSoon(booking, opponent, () => answerChallenge(booking));
    return context.json({ ok: true, id: booking.id }, 201);
  });

  routes.post("/battlezone/bookings/:id/withdraw/", (context) => {
    // Possible only until the opponent answers; a countered challenge can't be withdrawn this way.
    bookingAt(context, "challenger", "waiting").status = "withdrawn";
    return context.json({ ok: true });
  });

  routes.post("/battlezone/bookings/:id/decline/", (context) => {
    bookingAt(context, "opponent", "waiting").status = "declined";
    return context.json({ ok: true });
  });

  routes.post("/battlezone/bookings/:id/accept/", (context) => {
    const booking = bookingAt(context, "opponent", "waiting");
    // An instant challenge made at 12:00 has 12:02 as its start and can be accepted until just
    // before 13:02. Others have to be accepted before their start.
    if (now() >= booking.startsAt + (booking.instant ? HOUR : 0)) {
      refuse(400, "This start has passed.");
    }
    book(booking, booking.startsAt);
    return context.json({ ok: true });
  });

  routes.post("/battlezone/bookings/:id/counter/", async (context) => {
    const booking = bookingAt(context, "opponent", "waiting");
    // One unreadable or passed start refuses the whole offer, before the booking is touched.
    const proposals = textsOf((await bodyOf(context)).starts_at).map(startOf);
    if (proposals.length === 0) refuse(400, "Choose a start.");
    // instant is switched off because book would otherwise overrule the picked start with its own
    // lead.
    Object.assign(booking, { status: "countered", proposals, instant: false });
    answerSoon(booking, booking.challenger, () => pickFirst(booking));
    return context.json({ ok: true });
  });

  routes.post("/battlezone/bookings/:id/pick/", async (context) => {
    const booking = bookingAt(context, "challenger", "countered");
    const start = startOf((await bodyOf(context)).starts_at);
    // Compared as milliseconds, so another way of writing the same moment matches too.
    if (!booking.proposals.includes(start)) refuse(400, "This start was not offered.");
    book(booking, start);
    return context.json({ ok: true });
  });

  routes.post("/battlezone/bookings/:id/reject/", (context) => {
    // Either of the two may do this. callOff still refuses once the battle has begun.
    const battle = battleOf(world, ownBooking(context));
    callOff(world, battle ?? refuse(409, "This fight is no longer booked."), accountOf(context).id);
    return context.json({ ok: true });
  });

  return routes;
}

const pairRecord = (world: World, viewer: string, booking: Booking) => ({
  challenger_id: booking.challenger,
  challenger_name: fighterName(world, booking.challenger),
  opponent_id: booking.opponent,
  opponent_name: fighterName(world, booking.opponent),
  starts_at: isoTime(booking.startsAt),
  length_minutes: booking.length / MINUTE,
  fight_type: booking.fightType,
  you_challenged: booking.challenger === viewer,
});

/**
 * "rejected" is no stored status: it is derived from the note that callOff leaves under the
 * battle's id.
 */
function requestRecord(world: World, viewer: string, booking: Booking) {
  const callerOff = callerOffOf(world, booking.battle);
  return {
    ...pairRecord(world, viewer, booking),
    id: booking.id,
    status: callerOff ? "rejected" : booking.status,
    proposals: booking.proposals.map(isoTime),
    you_rejected: callerOff === viewer,
    instant: booking.instant,
  };
}

const blockRecord = (world: World, viewer: string, booking: Booking) => ({
  ...pairRecord(world, viewer, booking),
  id: blockOf(booking.battle),
  request_id: booking.id,
  ends_at: isoTime(booking.startsAt + booking.length),
});
