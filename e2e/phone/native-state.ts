/** What Android keeps of a view, besides the properties that it has now. */
import type { Box, Drawn, Place } from "./drawn";

type Members = Record<string, unknown>;

export interface NativeState {
  isEnabled: boolean;
  isExpanded?: boolean;
  /** The latest `accessibilityState`, and what a screen reader says of the view. */
  told: Members;
  spoken: string;
  /** How far what lies in it is scrolled, and what that is, with the places of its rows. */
  scrolled: Place;
  content: { width: number; height: number; rows: Map<number, Box> };
  /** Of a text field: what stands in it, and how often it was typed in. */
  text: string;
  letters: number;
}

export const newState = (): NativeState => ({
  ...{ isEnabled: true, told: {}, spoken: "", text: "", letters: 0, scrolled: { x: 0, y: 0 } },
  content: { width: 0, height: 0, rows: new Map() },
});

/** A member without a value is dropped on its way to Android, and changes nothing there (JSIDynamic.cpp). */
const members = (told: unknown): Members =>
  Object.fromEntries(Object.entries(Object(told)).filter(([, value]) => value !== undefined));

/** BaseViewManager.java: which words of the app change what a view says of itself. */
export function hear(
  state: NativeState,
  { view, props }: Drawn,
  before: Drawn["props"] = {},
): void {
  const isNew = (name: string) => props[name] !== before[name];
  const hasNewState = isNew("accessibilityState") && props.accessibilityState;
  if (hasNewState) {
    state.told = members(props.accessibilityState);
    if ("disabled" in state.told) state.isEnabled = !state.told.disabled;
    if ("expanded" in state.told) state.isExpanded = Boolean(state.told.expanded);
  }
  if (view === "AndroidTextInput") state.isEnabled = props.editable !== false;
  if (view === "AndroidSwitch") state.isEnabled = props.enabled !== false;

  const { busy, expanded, checked } = state.told;
  const isMixed = checked === "mixed";
  const value = members(props.accessibilityValue);
  const isSaidAnew =
    isNew("accessibilityLabel") ||
    (hasNewState && (busy !== undefined || expanded !== undefined || isMixed)) ||
    (isNew("accessibilityValue") && "text" in value);
  const words = [props.accessibilityLabel, isMixed && "mixed", busy && "busy", value.text].filter(
    (word) => typeof word === "string",
  );
  if (isSaidAnew && words.length > 0) state.spoken = words.join(", ");
  // What is taken back is heard last, and takes the name along.
  if (isNew("accessibilityValue") && !props.accessibilityValue) state.spoken = "";
}
