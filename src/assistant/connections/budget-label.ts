import { grouped } from "../../words/grouped";

const NO_BUDGET = "Budget";

/** "₹5,000", or "₹12.50" where the amount isn't whole; "Budget" while there is none. */
export function budgetChipLabel(amount = ""): string {
  const value = Number(amount.replaceAll(",", ""));
  if (!(value > 0 && Number.isFinite(value))) return NO_BUDGET;
  const [whole = "", decimals] = value.toFixed(2).split(".");
  return `₹${grouped(whole)}${decimals === "00" ? "" : `.${decimals}`}`;
}

/** For a screen reader, to which the amount alone would say nothing. */
export function spokenBudget(amount?: string): string {
  const label = budgetChipLabel(amount);
  return label === NO_BUDGET ? "Set budget" : `Monthly budget ${label}`;
}
