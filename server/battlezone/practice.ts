/*
 * Runs the practices that users do alone: starting one, counting reps or holds, leaving it and
 * showing the history. Each account has its own list of runs, the latest first. No timer ends a
 * run; whether it is over is worked out from `endsAt` and the current time whenever somebody asks.
 * Starting a run ends the others first, so at most one is open. Answers are built by `runRecord`
 * and, for the whole history, by `desk`.
 */
import { type Account, accountStateOf } from "../accounts";
import { HOUR, isoTime, MINUTE, SECOND } from "../clock";
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "../http";
import { openLiveRoom } from "../live/tokens";
import { refuse } from "../refuse";
import type { World } from "../world";
import { LIFTS } from "./lifts";
import { RUNS } from "./practice.seeds";
import { GAMES } from "./zones/games";

interface Run {
  id: string;
  kind: string;
  reps: number;
  /** The longest of a face game. */
  holdMs: number;
  /** Null without a clock. */
  minutes: number | null;
  startedAt: number;
  /** When it ends or ended; null for as long as nobody ends it. */
  endsAt: number | null;
}

const PRACTISED = Object.keys(LIFTS).filter((lift) => LIFTS[lift]?.isPractised);
/**
 * The lifts and face games that can be done alone. A practice of any other kind is refused.
 */
const KINDS = [...PRACTISED, ...Object.keys(GAMES).filter((game) => GAMES[game]?.isPractised)];
const LONGEST_HOLD = HOUR;
const LONGEST_CLOCK = 60;
/** What is counted at the last moment may come a little later. */
const LATE = 5 * SECOND;

/** The latest first. */
const runsOf = accountStateOf((account, world): Run[] =>
  (RUNS[account.id] ?? []).map(({ kind, age, minutes, reps = 0, holdMs = 0 }, index) => {
    // Seeded runs are over from the start: one of 2 minutes that began 5 hours before the world
    // ended 4 hours and 58 minutes before it.
    const startedAt = world.clock.startedAt - age;
    const endsAt = startedAt + (minutes ?? 1) * MINUTE;
    return { id: `${account.id}-${index}`, kind, reps, holdMs, minutes, startedAt, endsAt };
  }),
);

/** What users practise alone before their camera. */
export function practiceRoutes(world: World): Routes {
  const routes = createRoutes();
  const base = "/battlezone/fighters/practice/";
  const now = () => world.clock.now();

  // Searches just the runs of the asking account, so the id of somebody else's practice gives a
  // 404 as well.
  const runAt = (context: RequestContext) => {
    const id = context.req.param("id");
    const run = runsOf(world, accountOf(context)).find((entry) => entry.id === id);
    return run ?? refuse(404, "This practice is gone.");
  };
  const answer = (context: RequestContext, run: Run) => context.json(runRecord(run, now()));
  // A run without an end takes results, and one with an end does so for 5 seconds more. This holds
  // after leaving too, as that sets the end to the moment of leaving.
  const takesResults = ({ endsAt }: Run) => endsAt === null || now() <= endsAt + LATE;

  routes.get(base, (context) => context.json(desk(world, accountOf(context))));

  routes.post(base, async (context) => {
    const { fight_type, minutes } = await bodyOf(context);
    const kind = textOf(fight_type);
    if (!KINDS.includes(kind)) refuse(400, "This can't be practised.");
    // Anything but a number means no clock, rather than an error. Fractions are fine: 0.5 is half
    // a minute.
    const length = typeof minutes === "number" ? minutes : null;
    if (length !== null && !(length > 0 && length <= LONGEST_CLOCK)) {
      refuse(400, "A practice takes 1 to 60 minutes.");
    }
    const runs = runsOf(world, accountOf(context));
    // Must come before the new run is added, or that would be ended as well. Runs that are already
    // over keep their end.
    for (const run of runs) end(run, now());
    const run: Run = {
      id: crypto.randomUUID(),
      kind,
      reps: 0,
      holdMs: 0,
      minutes: length,
      startedAt: now(),
      endsAt: length === null ? null : now() + length * MINUTE,
    };
    // Goes to the front, because the list is kept and shown with the latest first.
    runs.unshift(run);
    return context.json(runRecord(run, now()), 201);
  });

  routes.get(`${base}:id/`, (context) => answer(context, runAt(context)));

  routes.post(`${base}:id/token/`, (context) => {
    const { id: identity } = accountOf(context);
    const room = `practice ${runAt(context).id}`;
    const token = openLiveRoom(world, context.req.url, room, { identity, canPublish: true });
    return context.json({ ...token, is_host: true, is_speaker: true });
  });

  /** Takes every lift, whatever its name. */
  routes.post(`${base}:id/squat/`, (context) => {
    const run = runAt(context);
    // A rep that comes too late is dropped without an error, and the answer shows the count as it
    // stands.
    if (takesResults(run)) run.reps += 1;
    return answer(context, run);
  });

  routes.post(`${base}:id/hold/`, async (context) => {
    const run = runAt(context);
    const held = Number((await bodyOf(context)).hold_ms);
    // Written as a negation so that NaN, which a missing or unreadable value becomes, is refused
    // together with negative numbers.
    if (!(held >= 0)) refuse(400, "This hold could not be read.");
    // Keeps the longest hold so far, up to an hour: after 4000, a hold of 2000 changes nothing.
    if (takesResults(run)) run.holdMs = Math.min(LONGEST_HOLD, Math.max(run.holdMs, held));
    return answer(context, run);
  });

  routes.post(`${base}:id/leave/`, (context) => {
    end(runAt(context), now());
    return context.json(desk(world, accountOf(context)));
  });

  return routes;
}

/**
 * Moves an end forward but never back. An open run ends now, one whose clock still runs is cut
 * short, and one that ended earlier keeps its time, so calling this twice is harmless.
 */
function end(run: Run, now: number): void {
  run.endsAt = Math.min(run.endsAt ?? now, now);
}

/**
 * A run is over at the very moment of its end, though `takesResults` still lets late results in.
 */
const isOver = ({ endsAt }: Run, now: number) => endsAt !== null && endsAt <= now;

/**
 * The totals add up the reps of all runs, the open one included, while `sessions` leaves that one
 * out. Face games have no total.
 */
function desk(world: World, account: Account) {
  const runs = runsOf(world, account);
  const now = world.clock.now();
  const open = runs.find((run) => !isOver(run, now));
  return {
    totals: PRACTISED.map((fight_type) => ({
      fight_type,
      total: runs.reduce((sum, { kind, reps }) => sum + (kind === fight_type ? reps : 0), 0),
    })),
    sessions: runs.filter((run) => run !== open).map((run) => runRecord(run, now)),
    open: open ? runRecord(open, now) : null,
  };
}

/**
 * Shows a run as it is at `now`. `ended_at` stays null while the end lies ahead, and the remaining
 * seconds are rounded up, so 59.2 shows as 60 and 0 appears only when the time is up.
 */
function runRecord(run: Run, now: number) {
  const { id, kind, reps, holdMs, minutes, startedAt, endsAt } = run;
  // A run without a clock gets an end once it is left, so `endsAt` alone doesn't tell whether
  // there was a clock.
  const hasClock = minutes !== null && endsAt !== null;
  return {
    id,
    fight_type: kind,
    rep_count: reps,
    hold_ms: holdMs,
    minutes,
    started_at: isoTime(startedAt),
    ended_at: isOver(run, now) && endsAt !== null ? isoTime(endsAt) : null,
    phase: isOver(run, now) ? "ended" : "live",
    clock_seconds: hasClock ? Math.max(0, Math.ceil((endsAt - now) / SECOND)) : 0,
    clock_ends_at: hasClock ? isoTime(endsAt) : null,
  };
}
