/**
 * Adds one sample, a value for each list; the first list holds the times in ms. Samples of the
 * last 1,200 ms stay, 20 at the most.
 */
export function remember(lists: number[][], sample: number[]): void {
  const times = lists[0];
  lists.forEach((list, index) => {
    list.push(sample[index]);
  });
  while (times.length > 1 && (sample[0] - times[0] > 1200 || times.length > 20)) {
    lists.forEach((list) => {
      list.shift();
    });
  }
}

/** The value below which this share of the values lies; 0 for none. */
export function percentile(values: number[], share: number): number {
  if (values.length < 1) return 0;
  const sorted = values.slice().sort((a, b) => a - b);
  const position = (sorted.length - 1) * share;
  const below = Math.floor(position);
  const next = sorted[Math.ceil(position)];
  return sorted[below] + (next - sorted[below]) * (position - below);
}

/** The spread of the middle half of the values; 0 for fewer than four. */
export function iqr(values: number[]): number {
  return values.length < 4 ? 0 : percentile(values, 0.75) - percentile(values, 0.25);
}

export function median(values: number[]): number {
  return percentile(values, 0.5);
}
