import type { ViewStyle } from "react-native";
import { type Appearance, resolveScreenLook } from "./screen-look";
import { whisperShadow } from "./shadows";

export const clayRadius = { card: 32, tile: 24, button: 20, round: 999 };

export const clayPressScale = 0.98;

const lightClay = {
  card: whisperShadow,
  button: whisperShadow,
  buttonPressed: whisperShadow,
  notice: "none",
  soft: "none",
  radius: clayRadius,
  pressScale: clayPressScale,
};

export type ClayLook = typeof lightClay;

const darkClay: ClayLook = lightClay;

/** The raised, soft look of tiles: box shadows, corner radii and the scale of a pressed tile. */
export function resolveClay(appearance: Appearance = "light"): ClayLook {
  return resolveScreenLook(appearance, lightClay, darkClay);
}

export function clayShadow(boxShadow: string): ViewStyle {
  return { boxShadow };
}
