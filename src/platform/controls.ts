import type { PressableProps, View } from "react-native";
import { createListeners } from "./store";

/** Where one of several pages shows at a time. */
export interface PagePlace {
  /** Which one it is now. */
  current: unknown;
  /** The place in which this one lies. */
  readonly within: PagePlace | null;
}

/** Something to press. */
export interface Control {
  view: View | null;
  readonly page: PagePlace;
  /** The number of the dialog around; 0 on a page. */
  readonly dialog: number;
  /** As it was drawn last. */
  props: PressableProps;
}

/** All that can be pressed now, also out of sight. */
export const controls = new Set<Control>();
export const controlGone = createListeners<Control>();

/** The answer takes it away. */
export function controlCame(control: Control): () => void {
  controls.add(control);
  return () => {
    controls.delete(control);
    controlGone.tell(control);
  };
}

export const nameOf = (props: PressableProps): string =>
  props["aria-label"] ?? props.accessibilityLabel ?? "";

export const isBeside = (control: Control, { page, dialog }: Control): boolean =>
  control.page === page && control.dialog === dialog;

/**
 * What stands there for a control: it itself, or another of its name. Nothing does while a question has taken its
 * place, or while it shows what it has unfolded.
 */
export function standingFor(control: Control): Control | undefined {
  const name = nameOf(control.props);
  return [...controls].find(
    (other) =>
      isBeside(other, control) &&
      other.props["aria-expanded"] !== true &&
      (other === control || (name && nameOf(other.props) === name)),
  );
}
