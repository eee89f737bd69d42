/** What a user does to a screen, for the tests of components. */
import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { DeviceEventEmitter, Modal, type Role, StyleSheet } from "react-native";
import { lastPress } from "../platform/last-press";
import { RefreshControl } from "../platform/scrolling/refresh-control";
import { steadyNow } from "../platform/steady-clock";

// Whoever imports this moves the clock by hand: presses take time, and no test should.
beforeEach(() => {
  jest.useFakeTimers();
  lastPress.current = null;
});
afterEach(() => {
  // A dialog that closed with the test's screen would lie over those of the next tests.
  jest.advanceTimersByTime(1000);
  jest.useRealTimers();
});

/** Lets what has begun go on, and so much time pass. Screens redraw at the end of it. */
export const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

/** In small steps, so that answers come while things are drawn. */
export async function passSlowly(ms: number): Promise<void> {
  for (let left = ms; left >= 0; left -= 400) await pass(Math.min(left, 400));
}

export const button = (name: string | RegExp) => screen.getByRole("button", { name });

/**
 * Presses a control as a finger does, as soon as it is there and takes touches, and lets what that
 * starts go on. Fails when there is no such control.
 */
export async function press(name: string | RegExp, role: Role = "button"): Promise<void> {
  const control = await waitFor(() => {
    const found = screen.getByRole(role, { name, disabled: false });
    if (!takesTouches(found)) throw new Error(`The ${role} "${name}" takes no touches`);
    return found;
  });
  await pressOn(control);
  await pass();
}

/** Presses a control as somebody does who has looked: tests press them all at one place, as double taps do. */
export async function pressOn(control: ReturnType<typeof button>): Promise<void> {
  lastPress.current = null;
  await userEvent.press(control);
}

/**
 * One tap, at once. It lands where the last press did, as the second of a double tap, which meets what the first has
 * brought there; or at a place of its own.
 */
export function tap(control: ReturnType<typeof button>, pageX = 0): void {
  const event = { nativeEvent: { pageX, pageY: 0 }, timeStamp: steadyNow(), preventDefault() {} };
  fireEvent.press(control, event);
}

export function takesTouches(view: ReturnType<typeof button> | null): boolean {
  if (!view) return true;
  const pointerEvents =
    view.props?.pointerEvents ?? StyleSheet.flatten(view.props?.style)?.pointerEvents;
  return pointerEvents !== "none" && takesTouches(view.parent);
}

/** Presses the phone's back button, which an open dialog keeps to itself. */
export async function pressBack(): Promise<void> {
  const dialogs = screen.UNSAFE_queryAllByType(Modal);
  const dialog = dialogs.filter(({ props }) => props.visible !== false).at(-1);
  act(() => {
    if (dialog) fireEvent(dialog, "requestClose");
    else DeviceEventEmitter.emit("hardwareBackPress");
  });
  await pass();
}

/** Pulls the list down, which begins its refresh. */
export async function pull(): Promise<void> {
  fireEvent(screen.UNSAFE_getByType(RefreshControl), "refresh");
  await pass();
}
