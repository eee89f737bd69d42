import { LONGEST_LAG_MS } from "../http/just-told";

/**
 * What has just given way to something newer. A server whose reads are some seconds behind tells it once more,
 * and that is no news.
 */
export function createPast() {
  let past: { told: string }[] = [];
  return {
    add(value: unknown): void {
      const gone = { told: JSON.stringify(value) };
      past = [...past, gone];
      setTimeout(() => {
        past = past.filter((other) => other !== gone);
      }, LONGEST_LAG_MS);
    },
    has(value: unknown): boolean {
      const told = past.length > 0 && JSON.stringify(value);
      return past.some((gone) => gone.told === told);
    },
  };
}
