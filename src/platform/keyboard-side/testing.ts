import { mustKnow } from "./shared-keys";

/** The store of a host app that keeps what the keyboard has a use for, and refuses everything else. */
export function createHostStore(texts: Record<string, string>) {
  const stored = new Map(Object.entries(texts));
  return {
    stored,
    async getItem(key: string): Promise<string | null> {
      mustKnow(key);
      return stored.get(key) ?? null;
    },
    async setItem(key: string, text: string): Promise<void> {
      mustKnow(key);
      stored.set(key, text);
    },
    getAll: async () => Object.fromEntries(stored),
  };
}
