/*
 * Keeps each world's battles in one list and serves the requests that show them, let people in,
 * count lifts, take volts and carry chat. Battles come from the seeds or through arrangeBattle,
 * and leave the list only through callOff. The clock's pass and most answers go through
 * bringUpToDate, which moves a battle on and settles it at the moment it gains an outcome. That
 * outcome is the mark that fights have been counted and volts paid, so nothing else may set it
 * without settling. Requests look up the battle first, then the asker's place in it, and change
 * state before the record is built.
 */
import { type Account, accountsOf } from "../accounts";
import { balancesOf } from "../balances";
import { DAY, HOUR, MINUTE, SECOND } from "../clock";
import type { ArrangedBattle } from "../controls.types";
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "../http";
import { setPublishRight } from "../live/seats";
import { showFilmed } from "../live/show-filmed";
import { openLiveRoom } from "../live/tokens";
import { actsByItself } from "../people";
import { refuse } from "../refuse";
import { stateOf, type World } from "../world";
import { type Battle, type BattlePlan, newBattle, type Side, sideOf, sidesOf } from "./battle";
import { hasEnded, peopleIn, phaseOf, proceed, repsBy } from "./battle-course";
import { payoutsOf } from "./battle-payouts";
import { battleRecord } from "./battle-record";
import { BATTLES, CALLS, RAISES } from "./battles.seeds";
import { chatPart, say, takeLine } from "./live-chat";
import { countFight, follows } from "./roster";

/**
 * How long a fight that is over stays in the list, and how long before its start one gets there. Who has
 * fought finds it there for good.
 */
const LISTED = { after: 6 * HOUR, before: 7 * DAY };
/**
 * The gap between two seeded chat lines; callOut divides the time since the start by it to learn
 * how many are due.
 */
const CALL_EVERY = 9 * SECOND;

const storedBattlesOf = stateOf(seedBattles);

/**
 * Hands out the stored array itself: arrangeBattle relies on this when it pushes, so callers that
 * want another order must filter or copy before sorting.
 */
export const battlesOf = (world: World): Battle[] => storedBattlesOf(world).list;

/** Who has called off a battle that was booked. */
export const callerOffOf = (world: World, battleId: string): string | undefined =>
  storedBattlesOf(world).calledOff.get(battleId);

/**
 * Seeds give starts as offsets, so they are added to the moment the world began, and minutes
 * become milliseconds.
 */
function seedBattles(world: World) {
  const list = BATTLES.map(({ starts, minutes, ...plan }) =>
    battleFrom(world, {
      ...plan,
      startsAt: world.clock.startedAt + starts,
      length: minutes * MINUTE,
    }),
  );
  // The seeded raises all go to the first battle. They are written straight into its map, so no
  // purse is charged for them here.
  const [first] = list;
  for (const [raiser, on, volts] of RAISES) first?.raises.set(raiser, { on, volts });
  return { list, calledOff: new Map<string, string>() };
}

/**
 * The battle is given a way to ask who acts by themselves, so it needs no hold on the world.
 */
const battleFrom = (world: World, plan: BattlePlan) =>
  newBattle(plan, (id) => actsByItself(world, id));

/**
 * The plan's id has to be unused, since lookups stop at the first battle that matches.
 */
export function arrangeBattle(world: World, plan: BattlePlan): void {
  battlesOf(world).push(battleFrom(world, plan));
}

/** A fight on demand, for the preview and for tests. */
export function arrangeFor(world: World, account: Account, fight: ArrangedBattle): string {
  // startsIn and lasts are in seconds. With nothing given, the fight starts 20 seconds from now
  // and runs for 120.
  const { startsIn = 20, lasts = 120, fightType = "squat", against = "ishita", side } = fight;
  // Only "opponent" puts the account on the challenged side; a missing side makes it the
  // challenger.
  const [challenger, opponent] =
    side === "opponent" ? [against, account.id] : [account.id, against];
  const id = crypto.randomUUID();
  const startsAt = world.clock.now() + startsIn * SECOND;
  arrangeBattle(world, { id, fightType, startsAt, length: lasts * SECOND, challenger, opponent });
  return id;
}

/** What the clock does to the battles while nobody asks. */
function proceedAll(world: World): void {
  for (const battle of battlesOf(world)) {
    bringUpToDate(world, battle);
    // Read after the battle has moved on, so the room is shown with the people who are there now.
    // Only those who act by themselves are passed on as filmed.
    const people = peopleIn(battle, world.clock.now()).map(({ id }) => id);
    const filmed = people.filter((id) => actsByItself(world, id));
    showFilmed(world, liveRoomOf(battle), filmed);
  }
  // Comes after the loop, so that an outcome reached in this very pass already limits the lines
  // that are due.
  callOut(world, world.clock.now());
}

/**
 * Settles at most once per battle: a known outcome returns early, and settle runs only in the call
 * in which proceed has set one. Without that guard each clock pass would pay the volts again.
 */
function bringUpToDate(world: World, battle: Battle): void {
  if (battle.outcome) return;
  proceed(battle, world.clock.now());
  if (battle.outcome) settle(world, battle);
}

function settle(world: World, battle: Battle): void {
  battle.payouts = payoutsOf(battle);
  // A battle that was never live still gets its payouts, but counts as a fight for neither side.
  for (const side of battle.liveAt === null ? [] : sidesOf(battle)) {
    countFight(world, side.id, battle.fightType, repsBy(battle, side, world.clock.now()));
  }
  // Payouts are added to what the purse holds. Ids without an account are passed over.
  for (const [id, volts] of battle.payouts) {
    const account = accountsOf(world).get(id);
    if (account) balancesOf(world, account).volts += volts;
  }
}

/** Whoever watches the first fight says something every few seconds. */
function callOut(world: World, now: number): void {
  // Once the first seeded battle is called off, another one moves to the front of the list;
  // comparing ids keeps these lines out of its chat.
  const [battle] = battlesOf(world);
  if (!battle || battle.id !== BATTLES[0]?.id) return;
  // After the outcome the count stops growing, however far the clock runs on.
  const until = Math.min(now, battle.outcome?.at ?? now);
  // 30 seconds after the start, floor(30 / 9) gives 3 lines, stamped 9, 18 and 27 seconds after
  // it. Before the start the result is negative and the loop does nothing.
  const due = Math.floor((until - battle.startsAt) / CALL_EVERY);
  const said = storedCallsOf(world);
  // The stored count goes on from the last pass, so a jump of the clock makes up for all missed
  // lines, each with its own time. The remainder starts CALLS over when it runs out.
  for (; said.count < due; said.count++) {
    const [by, text] = CALLS[said.count % CALLS.length] ?? ["", ""];
    say(world, battle.chat, by, text, battle.startsAt + (said.count + 1) * CALL_EVERY);
  }
}

const storedCallsOf = stateOf(() => ({ count: 0 }));

export function battleRoutes(world: World): Routes {
  const routes = createRoutes();
  const now = () => world.clock.now();
  // Without this, battles would move on only when somebody asks for them. Each call of
  // battleRoutes registers the pass again, so call it once per world.
  world.clock.always(() => proceedAll(world));

  // Called-off battles are no longer in the list, so they get the same 404 as unknown ids. The
  // code here and below counts on refuse not returning.
  const battleAt = (context: RequestContext) => {
    const id = context.req.param("id");
    return (
      battlesOf(world).find((battle) => battle.id === id) ?? refuse(404, "This fight is gone.")
    );
  };

  // Being signed in isn't enough: the asker has to be among the people inside at this moment.
  const visitOf = (context: RequestContext) => {
    const battle = battleAt(context);
    const you = peopleIn(battle, now()).find(({ id }) => id === accountOf(context).id);
    return { battle, you: you ?? refuse(403, "Enter this fight first.") };
  };

  /** The side of the fighter who asks. */
  const sideAt = (context: RequestContext) => {
    const battle = battleAt(context);
    const side = sideOf(battle, accountOf(context).id);
    return { battle, side: side ?? refuse(403, "You don't fight here.") };
  };

  // Brings the battle up to date before building the record, so the answer shows the present state
  // even between two clock passes. Call it after the change that it should show.
  const answer = (context: RequestContext, battle: Battle) => {
    bringUpToDate(world, battle);
    return context.json(battleRecord(world, accountOf(context), battle));
  };

  routes.get("/battlezone/battles/", (context) => {
    const account = accountOf(context);
    const listed = battlesOf(world)
      .filter((battle) => {
        // A ten-minute fight that began 6 hours and 5 minutes ago was due to end 5:55 ago, so
        // everybody still sees it; ten minutes later only its two sides do. The limit of seven
        // days ahead holds for fighters as well.
        const { startsAt, length } = battle;
        const isRecent = startsAt + length > now() - LISTED.after;
        return startsAt < now() + LISTED.before && (isRecent || sideOf(battle, account.id));
      })
      .sort((one, other) => one.startsAt - other.startsAt);
    // What can be seen next comes first, then what was decided last.
    const next = listed.filter(({ outcome }) => !outcome);
    // The list is sorted by start, so reversing puts the decided fight that started last on top.
    const decided = listed.filter(({ outcome }) => outcome).reverse();
    const battles = [...next, ...decided].map((battle) => battleRecord(world, account, battle));
    return context.json({ battles });
  });

  routes.get("/battlezone/battles/:id/", (context) =>
    context.json(battleRecord(world, accountOf(context), battleAt(context))),
  );

  /** Fighters need the right to publish from the first moment: they are judged by their camera. */
  routes.post("/battlezone/battles/:id/join/", (context) => {
    const battle = battleAt(context);
    if (hasEnded(battle, now())) refuse(409, "This fight has ended.");
    const { id } = accountOf(context);
    // Clearing leftAt lets a fighter who comes back score again, since lifts are counted only
    // while it is null.
    const side = sideOf(battle, id);
    if (side) side.leftAt = null;
    // One entry per person. Joining twice keeps the first entry, and with it the roles granted
    // since.
    if (!battle.guests.some((guest) => guest.id === id)) {
      const fights = side !== undefined;
      battle.guests.push({ id, isHost: fights, isSpeaker: fights });
    }
    return answer(context, battle);
  });

  routes.post("/battlezone/battles/:id/leave/", (context) => {
    const battle = battleAt(context);
    const { id } = accountOf(context);
    const side = sideOf(battle, id);
    // Has to be read before the guest is removed. It keeps a repeated leave from moving leftAt to
    // a later time.
    const wasInside = battle.guests.some((guest) => guest.id === id);
    battle.guests = battle.guests.filter((guest) => guest.id !== id);
    if (side && wasInside && !battle.outcome) {
      setReady(side, false, now());
      // Leaving while the battle waits costs only readiness; from then on the time is noted, and
      // lifts don't count until the fighter joins again.
      if (phaseOf(battle, now()) !== "waiting") side.leftAt = now();
    }
    return answer(context, battle);
  });

  for (const role of ["host", "speaker"] as const) {
    routes.post(`/battlezone/battles/:id/${role}/`, async (context) => {
      const { battle, you } = visitOf(context);
      // Fighters become hosts by joining, and any host can make further ones.
      if (!you.isHost) refuse(403, "Only hosts can do this.");
      const userId = textOf((await bodyOf(context)).user_id);
      const guest = peopleIn(battle, now()).find(({ id }) => id === userId);
      if (!guest) return refuse(404, "They have left.");
      guest[role === "host" ? "isHost" : "isSpeaker"] = true;
      // The flag is read when a token is made; this passes the new right to the live room as well.
      setPublishRight(world, liveRoomOf(battle), userId, true);
      return answer(context, battle);
    });
  }

  routes.post("/battlezone/battles/:id/token/", (context) => {
    const { battle, you } = visitOf(context);
    // The right to publish follows from the roles held at this moment, not from anything the
    // request claims.
    const person = { identity: you.id, canPublish: you.isHost || you.isSpeaker };
    const token = openLiveRoom(world, context.req.url, liveRoomOf(battle), person);
    return context.json({ ...token, is_host: you.isHost, is_speaker: you.isSpeaker });
  });

  routes.post("/battlezone/battles/:id/check/", async (context) => {
    const { battle, side } = sideAt(context);
    const { frame, brightness, distance } = await bodyOf(context);
    // Only a real true passes; a missing field or the text "true" counts as false.
    side.check = {
      frame: frame === true,
      brightness: brightness === true,
      distance: distance === true,
    };
    // A check sent from outside is stored but can't make the side ready. A later check that fails
    // takes readiness back.
    const isInside = battle.guests.some(({ id }) => id === side.id);
    setReady(side, isInside && side.check.brightness && side.check.distance, now());
    return answer(context, battle);
  });

  /** Takes every lift, whatever its name. One that comes after the end no longer counts. */
  routes.post("/battlezone/battles/:id/squat/", (context) => {
    const { battle, side } = sideAt(context);
    // A lift at the wrong time, or from a side that has left, is not an error: the answer is the
    // unchanged record.
    if (phaseOf(battle, now()) === "live" && side.leftAt === null) side.reps += 1;
    return answer(context, battle);
  });

  routes.post("/battlezone/battles/:id/raise/", async (context) => {
    const battle = battleAt(context);
    const account = accountOf(context);
    const { fighter_id, amount } = await bodyOf(context);
    const fighter = sideOf(battle, textOf(fighter_id)) ?? refuse(400, "They don't fight here.");
    // "5" is taken as 5, while 0, 1.5 and a missing amount (NaN) are refused.
    const volts = Number(amount);
    if (!Number.isInteger(volts) || volts < 1) refuse(400, "Send at least 1 volt.");
    if (phaseOf(battle, now()) !== "live") refuse(409, "Volts can be sent while a fight is live.");
    if (!follows(world, account, fighter.id)) refuse(403, "Follow this fighter first.");
    // A person backs one side per battle. Sending 30 and then 20 to the same fighter leaves a
    // single raise of 50.
    const given = battle.raises.get(account.id);
    if (given && given.on !== fighter.id) refuse(409, "You have backed the other fighter.");
    // No await may come between this check and the debit, or two requests could spend the same
    // volts.
    const balances = balancesOf(world, account);
    if (balances.volts < volts) refuse(402, "Your purse doesn't hold that many volts.");
    balances.volts -= volts;
    battle.raises.set(account.id, { on: fighter.id, volts: (given?.volts ?? 0) + volts });
    return answer(context, battle);
  });

  routes.post("/battlezone/battles/:id/reject/", (context) => {
    // Answers without a record, because the battle has left the list by then.
    const { battle, side } = sideAt(context);
    callOff(world, battle, side.id);
    return context.json({ ok: true });
  });

  /** Nobody reads it here; the request log shows it. */
  routes.post("/battlezone/battles/:id/report/", (context) => {
    battleAt(context);
    return context.json({ ok: true });
  });

  routes.get("/battlezone/battles/:id/chat/", (context) => {
    // Reading the chat takes no entry, whereas writing goes through visitOf and does.
    const battle = battleAt(context);
    return chatPart(world, context, battle.chat, battle.startsAt);
  });

  routes.post("/battlezone/battles/:id/chat/", (context) => {
    const { battle, you } = visitOf(context);
    return takeLine(world, context, battle.chat, you.id, battle.startsAt);
  });

  return routes;
}

/** A fighter can call a fight off until it begins. */
export function callOff(world: World, battle: Battle, fighter: string): void {
  if (battle.liveAt !== null || battle.outcome) refuse(409, "This fight has begun.");
  // The battle must be the very object from the list, as indexOf goes by identity. The name noted
  // in calledOff outlives the battle, and bookings read it to show the challenge as rejected.
  const { list, calledOff } = storedBattlesOf(world);
  list.splice(list.indexOf(battle), 1);
  calledOff.set(battle.id, fighter);
}

/**
 * Tokens, publishing rights and filmed people must all use this name to meet in the same room.
 */
const liveRoomOf = ({ id }: Battle) => `battle ${id}`;

/**
 * since holds the moment of the last change, so repeating the same check doesn't restart it.
 */
function setReady(side: Side, isReady: boolean, now: number): void {
  if (side.isReady === isReady) return;
  side.isReady = isReady;
  side.since = now;
}
