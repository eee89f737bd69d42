import type { Press } from "./press-meant";

/** What the finger pressed last; null after a press without a finger. */
export const lastPress: { current: Press | null } = { current: null };
