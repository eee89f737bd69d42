import { rulesFrom } from "./rule-text";

interface WindowRules {
  /**
   * Adds one sample, a value for each list; the first list holds the times in ms. Samples of the
   * last 1,200 ms stay, 20 at the most.
   */
  remember(lists: number[][], sample: number[]): void;
  /** The spread of the middle half of the values; 0 for fewer than four. */
  iqr(values: number[]): number;
  median(values: number[]): number;
}

export const WINDOW_TEXT = `
function remember(lists, sample) {
  var times = lists[0];
  lists.forEach(function (list, index) { list.push(sample[index]); });
  while (times.length > 1 && (sample[0] - times[0] > 1200 || times.length > 20)) {
    lists.forEach(function (list) { list.shift(); });
  }
}

function percentile(values, share) {
  if (values.length < 1) return 0;
  var sorted = values.slice().sort(function (a, b) { return a - b; });
  var position = (sorted.length - 1) * share;
  var below = Math.floor(position);
  var next = sorted[Math.ceil(position)];
  return sorted[below] + (next - sorted[below]) * (position - below);
}

function iqr(values) {
  return values.length < 4 ? 0 : percentile(values, 0.75) - percentile(values, 0.25);
}

function median(values) {
  return percentile(values, 0.5);
}
`;

export const { remember, iqr, median } = rulesFrom<WindowRules>(WINDOW_TEXT, [
  "remember",
  "iqr",
  "median",
]);
