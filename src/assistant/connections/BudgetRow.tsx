import type { Connections } from "./use-connections";

/** Takes the monthly budget, while its chip is open. */
export function BudgetRow(_: { connections: Connections }) {
  return null;
}
