import type { CurrencyId } from "../../ui/CurrencyMark";
import { MONTH_NAMES } from "../../words/month-names";

/** What the user holds; null where that isn't known. */
export interface WalletBalances {
  volts: number | null;
  pulse: number | null;
  credits: number | null;
}

export const EMPTY_WALLET: WalletBalances = { volts: null, pulse: null, credits: null };

interface WalletColumn {
  id: CurrencyId;
  name: string;
  field: keyof WalletBalances;
}

export const WALLET_COLUMNS: readonly WalletColumn[] = [
  { id: "volt", name: "Volt", field: "volts" },
  { id: "pulse", name: "Pulse", field: "pulse" },
  { id: "credit", name: "Credit", field: "credits" },
];

/** What each is for. */
export const WALLET_DETAIL: Record<CurrencyId, string> = {
  volt: "Live-stage purse for zones and fights.",
  pulse: "For private rooms. A new account starts with 50. Nothing is added when it hits 0.",
  credit: "Suggestions for replies, grammar, rewrite, translate, and the other writing tools.",
};

/** With two decimals at the most. */
export const formatWalletCount = (value: number | null): string =>
  typeof value === "number" && Number.isFinite(value) ? String(Math.round(value * 100) / 100) : "—";

/** The whole wallet, for those who hear it. */
export const walletSummary = ({ volts, pulse, credits }: WalletBalances): string =>
  `Wallet. Volt ${formatWalletCount(volts)}, pulse ${formatWalletCount(pulse)}, credit ${formatWalletCount(credits)}`;

const REFILL = "A check adds 20 once a day when the balance is 0.";

/** The day is the one that the server wrote, wherever the phone is. */
export function walletRefillLine(refilledOn: string | null): string {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(refilledOn?.trim() ?? "") ?? [];
  const name = MONTH_NAMES[Number(month) - 1];
  if (!name || Number(day) < 1 || Number(day) > 31) return REFILL;
  return `Last refill ${Number(day)} ${name.slice(0, 3)} ${year}. ${REFILL}`;
}
