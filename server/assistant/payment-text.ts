import { nameAfter } from "./name-after";
import { paiseOf } from "./rupees";

export interface Payment {
  /** What has come back counts against what was spent. */
  isRefund: boolean;
  paise: number;
  /** Who was paid, or who has paid back; "" when the text doesn't say. */
  shop: string;
}

const AMOUNT = String.raw`(?:₹|\b(?:rs\.?|inr))\s*(\d[\d,]*(?:\.\d+)?)`;
const BALANCE = new RegExp(
  String.raw`\b(?:bal|balance|limit|lmt)\b\W*[^₹.,;]{0,25}?${AMOUNT}`,
  "gi",
);

/** Announced, failed or only asked for: nothing has moved. */
const NOT_MOVED =
  /\b(?:will|to|would) be (?:debited|deducted|charged|paid)\b|\b(?:not|if)(?: \w+){0,3} (?:debited|charged|paid)\b|\botp is\b|\bis (?:your|the)\b[^.]{0,20}\b(?:otp|code|password)\b/i;
const REFUND = /\brefund(?:ed)?\b|\brevers(?:ed|al)\b/i;
const PROMISED = /\b(?:initiated|requested|pending|within|will be)\b/i;
/** The word that comes first tells which way the money went: "debited …; CHAI CORNER credited". */
const MOVED =
  /\b(?:(debited|deducted|spent|paid|withdrawn|charged|sent(?= (?:₹|rs|inr)))|credited|received|deposited)\b/i;

/** Reads what a bank tells about a payment or a refund. Money that comes in otherwise is neither. */
export function readPayment(text: string): Payment | undefined {
  const told = text.replace(BALANCE, " ");
  const amount = new RegExp(AMOUNT, "i").exec(told)?.[1];
  const paise = amount && paiseOf(amount);
  if (!paise || NOT_MOVED.test(told)) return undefined;
  if (REFUND.test(told)) {
    if (PROMISED.test(told)) return undefined;
    return { isRefund: true, paise, shop: nameAfter("from|by", told) };
  }
  if (!MOVED.exec(told)?.[1]) return undefined;
  const shop = nameAfter("to|at|towards", told) || nameAfter(";", told) || nameAfter("for", told);
  return { isRefund: false, paise, shop };
}
