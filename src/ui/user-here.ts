import { useEffect, useState } from "react";
import { isAppActive, onAppActive } from "../platform/app-life/app-state";
import { isPhoneAsking } from "../platform/permission-questions";
import { useOnScreen } from "./on-screen";

/** Who was away for longer has gone on to something else: nobody films or hears them before they press for it. */
const SHORT_AWAY_MS = 3 * 60_000;

/** Whether the user is in the app, or only answers a question that it has asked. */
export const isUserHere = () => isAppActive() || isPhoneAsking.get();

/**
 * Tells each time the user goes (false) or comes back (true). Android puts the app in the background for its
 * own questions too: whoever is asked for the camera must not lose a fight for it.
 */
export function onUserHere(listener: (isHere: boolean) => void): () => void {
  let isHeldBack = false;
  const stopApp = onAppActive((isActive) => {
    const wasHeldBack = isHeldBack;
    isHeldBack = !isActive && isPhoneAsking.get();
    if (!isHeldBack && !wasHeldBack) listener(isActive);
  });
  const stopAnswers = isPhoneAsking.subscribe(() => {
    if (!isHeldBack || isPhoneAsking.get()) return;
    isHeldBack = false;
    listener(false);
  });
  return () => {
    stopApp();
    stopAnswers();
  };
}

/** Whether the user is in the app, on whichever page. */
export function useHere(): boolean {
  // Whoever opens a screen is there.
  const [isHere, setHere] = useState(true);
  useEffect(() => onUserHere(setHere), []);
  return isHere;
}

/** Whether the user has this part of the app before them: it is on screen, and they are in the app. */
export function useSeen(): boolean {
  const isOnScreen = useOnScreen();
  return useHere() && isOnScreen;
}

export type Return = ReturnType<typeof useReturn>;

/**
 * Whether the user is at something live: not while they are away, nor after long until they say so. Other pages
 * and the phone's home screen count alike, one after the other too.
 */
export function useReturn() {
  const isSeen = useSeen();
  const [leftAt, setLeftAt] = useState<number | null>(null);
  if (!isSeen && leftAt === null) setLeftAt(Date.now());
  if (isSeen && leftAt !== null && Date.now() - leftAt < SHORT_AWAY_MS) setLeftAt(null);
  return {
    isBack: isSeen && leftAt === null,
    /** They were away for long. */
    needsGoOn: isSeen && leftAt !== null,
    goOn: () => setLeftAt(null),
  };
}
