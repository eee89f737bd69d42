/*
 * Gives screens three ways to move, each of which passes the shell a function from its old state
 * to the new one.
 */
import { useMemo } from "react";
import { showPlace } from "./over-live";
import { navigate, useShell } from "./shell";
import { type Overlay, type Place, popShell, pushOverlay } from "./shell-state";

/** The ways that screens lead to each other. */
export function useNavigation() {
  const shell = useShell();
  // The same object is returned while the shell stays the same, so effects and memos can depend on
  // it.
  return useMemo(
    () => ({
      push: (overlay: Overlay) => navigate(shell, (state) => pushOverlay(state, overlay)),
      pop: () => navigate(shell, popShell),
      goTo: (place: Place) => navigate(shell, (state) => showPlace(state, place)),
    }),
    [shell],
  );
}
