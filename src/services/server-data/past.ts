import { LONGEST_LAG_MS } from "../http/just-told";

/**
 * What has just given way to something newer. A server whose reads are some seconds behind tells it once more,
 * and that is no news.
 */
export function createPast() {
  const past = new Set<{ told: string }>();
  return {
    add(value: unknown): void {
      const gone = { told: JSON.stringify(value) };
      past.add(gone);
      setTimeout(() => past.delete(gone), LONGEST_LAG_MS);
    },
    has(value: unknown): boolean {
      const told = past.size > 0 && JSON.stringify(value);
      return [...past].some((gone) => gone.told === told);
    },
  };
}
