import { type Account, accountStateOf } from "../accounts";
import type { World } from "../world";
import { ledgerOf } from "./ledger";
import { monthOf } from "./periods";
import { phoneTime } from "./phone-time";
import { rupees } from "./rupees";
import { paymentsIn, totalsOf } from "./spending";
import { say, tasksOf } from "./tasks";

export const budgetOf = accountStateOf(() => ({
  /** In paise, for a month; 0 for none. */
  amount: 0,
  /** The month whose notice has been given. */
  noticedMonth: "",
}));

/** How this month stands: what has come back wasn't spent. */
export function thisMonthOf(world: World, account: Account) {
  const month = monthOf(phoneTime(world, account));
  const { spent, refunded } = totalsOf(paymentsIn(world, account, month));
  return { spent, refunded, cost: Math.max(0, spent - refunded) };
}

/** The budget as the app reads it, such as "5000.00". */
export function budgetText(world: World, account: Account): string {
  const { amount } = budgetOf(world, account);
  return amount ? (amount / 100).toFixed(2) : "";
}

/** Says that the budget is spent, once a month; tells what was said, and in which task. */
export function noticeSpentBudget(world: World, account: Account, openTaskId: string) {
  const budget = budgetOf(world, account);
  const { cost } = thisMonthOf(world, account);
  const month = phoneTime(world, account).toISOString().slice(0, "2026-12".length);
  const isWatched = budget.amount > 0 && ledgerOf(world, account).isOn;
  if (!isWatched || cost <= budget.amount || budget.noticedMonth === month) return {};

  budget.noticedMonth = month;
  const notice = `Your budget for this month is spent: ${rupees(cost)} of ${rupees(budget.amount)}.`;
  // A task that waits for the user's word on something is left in peace.
  const taskId = isWaiting(world, account, openTaskId) ? "" : openTaskId;
  const task = say(world, account, taskId, "assistant", {
    body: notice,
    suggestions: [{ label: "My budget", send: "how's my budget" }],
  });
  task.title ||= "Budget";
  return { notice, thread_id: task.id };
}

function isWaiting(world: World, account: Account, taskId: string): boolean {
  const last = tasksOf(world, account)
    .find(({ id }) => id === taskId)
    ?.messages.at(-1);
  return [last?.pending_mail?.status, last?.pending_event?.status].includes("pending");
}
