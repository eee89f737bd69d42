import type { Account } from "../accounts";
import { isoTime, MINUTE } from "../clock";
import { accountOf, createRoutes, type Routes } from "../http";
import { nameOf } from "../people";
import type { World } from "../world";
import { BATTLES, type SeededBattle } from "./battles.seeds";
import { follows } from "./fighters";

/** How long the result stays up. */
const AFTER = 10 * MINUTE;

/** A fight is there for those who fight it, and for who follows one of them. */
const isFor = (account: Account, { challenger, opponent }: SeededBattle) =>
  [challenger, opponent].some((id) => id === account.id || follows(account, id));

export function battleRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/battlezone/battles/", (context) => {
    const battles = BATTLES.filter((battle) => isFor(accountOf(context), battle));
    return context.json({ battles: battles.map((battle) => battleRecord(world, battle)) });
  });

  return routes;
}

function battleRecord(world: World, battle: SeededBattle) {
  const { id, fightType, challenger, opponent, starts, minutes } = battle;
  const startsAt = world.clock.startedAt + starts;
  const endsAt = startsAt + minutes * MINUTE;
  const now = world.clock.now();
  return {
    id,
    fight_type: fightType,
    status: now < endsAt + AFTER ? "open" : "ended",
    starts_at: isoTime(startsAt),
    ends_at: isoTime(endsAt),
    length_minutes: minutes,
    challenger_id: challenger,
    challenger_name: nameOf(world, challenger),
    opponent_id: opponent,
    opponent_name: nameOf(world, opponent),
    fight: { phase: now < startsAt ? "waiting" : now < endsAt ? "live" : "settled" },
  };
}
