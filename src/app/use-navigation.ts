import { useMemo } from "react";
import { hasLivePage } from "../ui/live-pages";
import { navigate, useShell } from "./shell";
import {
  type Overlay,
  openStore,
  type Place,
  popShell,
  pushOverlay,
  pushPlace,
  setPlace,
} from "./shell-state";

/** The ways that screens lead to each other. */
export function useNavigation() {
  const shell = useShell();
  return useMemo(
    () => ({
      push: (overlay: Overlay) => navigate(shell, (state) => pushOverlay(state, overlay)),
      pop: () => navigate(shell, popShell),
      /** From there back leads home. But whoever left a fight would lose their stake: it goes on, and back leads there. */
      goTo: (place: Place) =>
        navigate(shell, (state) => (hasLivePage() ? pushPlace : setPlace)(state, place)),
      openStore: () => navigate(shell, openStore),
    }),
    [shell],
  );
}
