import type { Account } from "../accounts";
import type { World } from "../world";
import { ledgerOf } from "./ledger";
import type { Payment } from "./payment-text";
import type { Period } from "./periods";
import { phoneTime } from "./phone-time";

interface DatedPayment extends Payment {
  /** As `phoneTime` gives it. */
  paidAt: Date;
}

/** The payments and refunds of some days, or all of them, the latest first. */
export function paymentsIn(
  world: World,
  account: Account,
  period?: Pick<Period, "from" | "to">,
): DatedPayment[] {
  return [...ledgerOf(world, account).payments.values()]
    .sort((a, b) => b.at - a.at)
    .map(({ at, told }) => ({ ...told, paidAt: phoneTime(world, account, at) }))
    .filter(({ paidAt }) => !period || (paidAt >= period.from && paidAt < period.to));
}

/** What was spent, and what has come back. */
export function totalsOf(payments: Payment[]) {
  const totalOf = (wanted: boolean) =>
    payments.reduce((sum, { isRefund, paise }) => sum + (isRefund === wanted ? paise : 0), 0);
  return { spent: totalOf(false), refunded: totalOf(true) };
}

/** What each shop was paid, the most first. */
export function shopsOf(payments: Payment[]): { shop: string; paise: number }[] {
  const sums = new Map<string, number>();
  for (const { isRefund, shop, paise } of payments) {
    if (!isRefund) sums.set(shop, (sums.get(shop) ?? 0) + paise);
  }
  return [...sums].map(([shop, paise]) => ({ shop, paise })).sort((a, b) => b.paise - a.paise);
}

/** Words after "at" or "on" that name no shop. */
const IDLE = /^(?:me|all|average|everything|total|far|now|shops?|it|that|things?|stuff)?$/i;

/** The shop that a question is about, as the texts write it, or in the user's words; "" for none. */
export function shopIn(question: string, payments: Payment[]): string {
  const asked = question.toLowerCase();
  const shops = payments.map(({ shop }) => shop).filter(Boolean);
  const named = shops.find((shop) => asked.includes(shop.toLowerCase()));
  if (named) return named;
  const [, words = ""] =
    /(?<!want |like |need )\b(?:at|on|to|from|for|with) (?:the |my )?([^?!.,]+)/
      .exec(asked)
      ?.map((part) => part.trim()) ?? [];
  if (IDLE.test(words)) return "";
  return shops.find((shop) => shop.toLowerCase().startsWith(words)) ?? `“${words}”`;
}
