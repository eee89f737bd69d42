import type { Press } from "./press-meant";

/** What the finger pressed last; null after a press without a finger. */
export const lastPress: { current: OwnPress | null } = { current: null };

interface OwnPress extends Press {
  /** The same also when the button does something else by now. */
  control: object;
}
