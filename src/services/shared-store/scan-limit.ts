/** How many recent chat lines a suggestion takes into account. */
export const SUGGEST_SCAN_LIMIT = { min: 1, max: 20, default: 5 };

export function clampSuggestScanLimit(lines: number): number {
  const { min, max, default: usual } = SUGGEST_SCAN_LIMIT;
  return Number.isFinite(lines) ? Math.min(max, Math.max(min, Math.round(lines))) : usual;
}
