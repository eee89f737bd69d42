import { hasLivePage } from "../ui/live-pages";
import {
  type Overlay,
  type Place,
  pushOverlay,
  pushPlace,
  type ShellState,
  setOverlay,
  setPlace,
} from "./shell-state";

/**
 * What opens takes the place of what showed before. But while a fight is on, whoever left it would lose their
 * stake: so it goes on beneath, whatever opens and whoever has asked for that, and back leads there.
 */
export const showOverlay = (state: ShellState, overlay: Overlay): ShellState =>
  (hasLivePage() ? pushOverlay : setOverlay)(state, overlay);

export const showPlace = (state: ShellState, place: Place): ShellState =>
  (hasLivePage() ? pushPlace : setPlace)(state, place);
