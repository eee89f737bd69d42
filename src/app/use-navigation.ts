import { useMemo } from "react";
import { navigate, useShell } from "./shell";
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
export function useNavigation() {
  const shell = useShell();
  return useMemo(
    () => ({
      push: (overlay: Overlay) => navigate(shell, (state) => pushOverlay(state, overlay)),
      pop: () => navigate(shell, popShell),
      close: () => navigate(shell, closeOverlay),
      goTo: (place: Place) => navigate(shell, (state) => setPlace(state, place)),
      openStore: () => navigate(shell, openStore),
    }),
    [shell],
  );
}
