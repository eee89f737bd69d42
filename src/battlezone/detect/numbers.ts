/** A number as a detector sent it; a broken one counts as `otherwise`. */
export function finite<Otherwise>(
  value: number | null | undefined,
  otherwise: Otherwise,
): number | Otherwise {
  return typeof value === "number" && Number.isFinite(value) ? value : otherwise;
}

export function twoDecimals(value: number): string {
  return (Math.round(finite(value, 0) * 100) / 100).toFixed(2);
}
