import type { ViewStyle } from "react-native";
import type { Appearance } from "./screen-look";
import { whisperShadow } from "./shadows";

export const clayRadius = { card: 32, tile: 24, button: 20, round: 999 };

export const clayPressScale = 0.98;

const clay = {
  card: whisperShadow,
  button: whisperShadow,
  buttonPressed: whisperShadow,
  notice: "none",
  soft: "none",
  radius: clayRadius,
  pressScale: clayPressScale,
};

/** The raised, soft look of tiles, by day and by night: box shadows, corner radii, the scale of a pressed one. */
export const resolveClay = (_appearance?: Appearance) => clay;

export function clayShadow(boxShadow: string): ViewStyle {
  return { boxShadow };
}
