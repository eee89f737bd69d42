/*
 * Turns a battle into the flat record that one account gets to see, with the fight itself nested
 * under `fight`. The clock is read once and the same `now` goes to each helper, so phase, counts
 * and countdowns agree with each other. Nothing here calls `proceed`: `liveAt` and `outcome` are
 * shown as they were last set, so the battle has to be brought up to date before.
 */
import type { Account } from "../accounts";
import { balancesOf } from "../balances";
import { isoTime, MINUTE, SECOND } from "../clock";
import type { World } from "../world";
import { type Battle, type Side, sideOf, sidesOf } from "./battle";
import { hasEnded, peopleIn, phaseOf, repsBy, STANDS_BADLY } from "./battle-course";
import { fighterName, follows } from "./roster";

/** Ties a battle to the hours that are booked for it. */
export const blockOf = (battleId: string): string => `block-${battleId}`;

/** A battle as one account sees it. */
export function battleRecord(world: World, account: Account, battle: Battle) {
  const { id, fightType, instant, startsAt, length } = battle;
  const now = world.clock.now();
  const people = peopleIn(battle, now);
  // Stays undefined for an account that isn't inside, which makes all the `you_are_` flags false.
  const you = people.find((person) => person.id === account.id);
  return {
    id,
    block_id: blockOf(id),
    fight_type: fightType,
    status: hasEnded(battle, now) ? "ended" : "open",
    starts_at: isoTime(startsAt),
    ends_at: isoTime(startsAt + length),
    length_minutes: length / MINUTE,
    countdown_seconds: secondsTo(startsAt, now),
    ...ofBoth(battle, (side) => ({ id: side.id, name: fighterName(world, side.id) })),
    you_are_host: you?.isHost ?? false,
    you_are_speaker: you?.isSpeaker ?? false,
    you_are_inside: you !== undefined,
    you_were_notified: sidesOf(battle).some((side) => follows(world, account, side.id)),
    instant,
    purse_balance: balancesOf(world, account).volts,
    people: people.map((person) => ({
      user_id: person.id,
      display_name: fighterName(world, person.id),
      identity: person.id,
      is_host: person.isHost,
      is_speaker: person.isSpeaker,
      is_you: person.id === account.id,
    })),
    fight: fightRecord(world, account, battle, now),
  };
}

function fightRecord(world: World, account: Account, battle: Battle, now: number) {
  const { liveAt, length, outcome, raises } = battle;
  const phase = phaseOf(battle, now);
  // Counts from when the fight really went live, unlike `ends_at`, which is planned from the
  // start. With a start at 10:00:00, a fight of 30 minutes that goes live at 10:00:20 has 10:30:00
  // there and 10:30:20 here.
  const clockOut = liveAt === null ? null : liveAt + length;
  // Raises are keyed by account, so each has one entry, on one fighter.
  const raise = raises.get(account.id);
  // Undefined for those who only watch; their side is then "" and their checks are false.
  const yours = sideOf(battle, account.id);
  const raisedOn = (fighter: string) =>
    [...raises.values()].reduce((sum, { on, volts }) => sum + (on === fighter ? volts : 0), 0);
  // The grace of a fighter who stands badly must follow the same sum as `outcomeBy`, or the
  // countdown and the end would drift apart. Who is off since 5 seconds into the fight has until
  // second 25, so at second 12 the record says 13. Before the fight is live, `clock_seconds` shows
  // the full length, and once it is settled, 0.
  return {
    phase,
    clock_seconds:
      phase === "live" && clockOut !== null
        ? secondsTo(clockOut, now)
        : phase === "settled"
          ? 0
          : length / SECOND,
    clock_ends_at: clockOut === null ? null : isoTime(clockOut),
    ...ofBoth(battle, (side) => ({
      count: repsBy(battle, side, now),
      passed: side.isReady,
      ok: side.isReady,
      grace_seconds:
        phase === "live" && !side.isReady
          ? secondsTo(Math.max(side.since, liveAt ?? 0) + STANDS_BADLY, now)
          : 0,
      left: side.leftAt !== null,
      raised: raisedOn(side.id),
    })),
    you_side: yours ? (yours === battle.challenger ? "challenger" : "opponent") : "",
    you_frame: yours?.check.frame ?? false,
    you_brightness: yours?.check.brightness ?? false,
    you_distance: yours?.check.distance ?? false,
    you_follow_challenger: follows(world, account, battle.challenger.id),
    you_follow_opponent: follows(world, account, battle.opponent.id),
    you_raised_on: raise?.on ?? null,
    you_raised: raise?.volts ?? 0,
    raising_open: phase === "live",
    result: outcome ? (outcome.winner ? "win" : "draw") : "",
    reason: outcome?.reason ?? "",
    winner_id: outcome?.winner ?? null,
    winner_name: outcome?.winner ? fighterName(world, outcome.winner) : "",
    winner_cut: outcome?.winner ? (battle.payouts.get(outcome.winner) ?? 0) : 0,
    your_diamonds: battle.payouts.get(account.id) ?? 0,
  };
}

/** What the record tells of each fighter, as in "challenger_count" and "opponent_count". */
function ofBoth(battle: Battle, tell: (side: Side) => Record<string, unknown>) {
  const { challenger, opponent } = battle;
  // The property names become the prefixes of the fields, so renaming them here changes the record
  // for whoever reads it.
  return Object.fromEntries(
    Object.entries({ challenger, opponent }).flatMap(([name, side]) =>
      Object.entries(tell(side)).map(([field, value]) => [`${name}_${field}`, value]),
    ),
  );
}

/**
 * Rounds up, so a countdown shows 1 while 400 ms are left and reaches 0 only when the time has
 * come; past times stay at 0.
 */
const secondsTo = (time: number, now: number) => Math.max(0, Math.ceil((time - now) / SECOND));
