import { useSyncExternalStore } from "react";
import { onReturn } from "../platform/app-life/app-return";

/**
 * How a moment is written on this phone, like "8:00 PM"; who writes it beside `useNow()` needs no more. It
 * is read again at each return, also by a row that is drawn only when it changes itself: the phone may be in
 * another time zone by then.
 */
export const useLocalTime = (write: () => string): string =>
  useSyncExternalStore(onReturn, write, write);
