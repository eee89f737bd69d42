/** "₹1,299", or "₹640.50" where the amount isn't whole. Amounts are kept in paise: those add up exactly. */
export function rupees(paise: number): string {
  const digits = paise % 100 ? 2 : 0;
  const options = { minimumFractionDigits: digits, maximumFractionDigits: digits };
  return `₹${(paise / 100).toLocaleString("en-GB", options)}`;
}

/** Reads an amount as people and banks write it, in paise; undefined for what is none. */
export function paiseOf(written: string): number | undefined {
  const bare = written.replace(/\s/g, "").replace(/^(?:₹|rs\.?|inr)|\/-$/gi, "");
  // Some keypads have a comma alone: "12,50". Between thousands, three digits follow it.
  const amount = bare.replace(/^(\d+),(\d{1,2})$/, "$1.$2").replaceAll(",", "");
  return /^\d{1,12}(?:\.\d*)?$/.test(amount) ? Math.round(Number(amount) * 100) : undefined;
}
