import { hexChannels } from "./hex-color";
import { type Appearance, resolveScreenLook } from "./screen-look";

const black = "#000000";
const white = "#FFFFFF";

export function backChevronInk(appearance: Appearance = "light"): string {
  return resolveScreenLook(appearance, black, white);
}

export function backDisc(appearance: Appearance = "light"): string {
  return resolveScreenLook(appearance, white, black);
}

export function backDiscPressed(appearance: Appearance = "light"): string {
  return resolveScreenLook(appearance, "#E7E5E4", "#292524");
}

/** The disc for a page of its own colour, written "#RRGGBB"; any other notation counts as light. */
export function backDiscOn(background: string): string {
  const channels = hexChannels(background.trim());
  if (!channels) return white;
  const brightness = channels.reduce((sum, channel) => sum + channel, 0);
  return brightness < 280 ? black : white;
}
