import { useMemo } from "react";
import { navigate, type Shell, useShell } from "./shell";
import {
  closeOverlay,
  type Overlay,
  openStore,
  type Place,
  popShell,
  pushOverlay,
  setPlace,
} from "./shell-state";

/** The ways that screens lead to each other. */
export const navigationOf = (shell: Shell) => ({
  push: (overlay: Overlay) => navigate(shell, (state) => pushOverlay(state, overlay)),
  pop: () => navigate(shell, popShell),
  close: () => navigate(shell, closeOverlay),
  goTo: (place: Place) => navigate(shell, (state) => setPlace(state, place)),
  openStore: () => navigate(shell, openStore),
});

export type Navigation = ReturnType<typeof navigationOf>;

export function useNavigation(): Navigation {
  const shell = useShell();
  return useMemo(() => navigationOf(shell), [shell]);
}
