import type { ModalProps } from "react-native";
import type { Press } from "./press-meant";

/** What the finger pressed last; null after a press without one, or on the keyboard. */
export const lastPress: { current: LastPress | null } = { current: null };

interface LastPress extends Press {
  /** When a dialog has gone by itself since. */
  bareAt?: number;
}

/** For a dialog: back closes it without a finger on it. */
export const withoutFinger =
  (close: ModalProps["onRequestClose"]): ModalProps["onRequestClose"] =>
  (event) => {
    lastPress.current = null;
    close?.(event);
  };

/** The phone counts places from a window's top: where another is in front, the same place lies further down in it. */
export function lowerLastPress(points: number): void {
  if (lastPress.current) lastPress.current.y += points;
}
