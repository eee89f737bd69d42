import { type Account, accountStateOf } from "./accounts";
import { accountOf, createRoutes, type Routes } from "./http";
import type { World } from "./world";

const DAILY_VOLTS = 20;
const FIRST_PULSE = 50;

const storedBalancesOf = accountStateOf((_, world) => ({
  volts: DAILY_VOLTS,
  pulse: FIRST_PULSE,
  refilledOn: dayOf(world),
}));

/**
 * What an account holds for fights: volts for battles, pulse for those in rooms. An empty purse is
 * filled by the first look at it on another day.
 */
export function balancesOf(world: World, account: Account) {
  const balances = storedBalancesOf(world, account);
  const today = dayOf(world);
  if (balances.volts === 0 && balances.refilledOn !== today) {
    balances.volts = DAILY_VOLTS;
    balances.refilledOn = today;
  }
  return balances;
}

export function balanceRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/battlezone/purse/", (context) => {
    const { volts, refilledOn } = balancesOf(world, accountOf(context));
    return context.json({ balance: volts, refilled_on: refilledOn });
  });

  routes.get("/battlezone/pulse/", (context) =>
    context.json({ balance: balancesOf(world, accountOf(context)).pulse }),
  );

  return routes;
}

function dayOf(world: World): string {
  return world.clock.isoNow().slice(0, "2026-01-31".length);
}
