import { type Appearance, resolveScreenLook } from "../../ui/look/screen-look";

/** What tells people and operations apart at a glance. Badges are bright, as they lie on dark cards. */
export const recentLook = {
  cream200: "#F1EADD",
  cream300: "#E3D8C5",
  charcoal700: "#44403C",
  charcoal500: "#57534E",
  charcoal300: "#B8B2AC",
  charcoal200: "#D6D3D1",
  charcoal100: "#F0EEEC",
  coral500: "#C81E4A",
  coral50: "#FFE8EC",
  mint100: "#D1FAE5",
  mint500: "#047857",
  amber400: "#FBBF24",
  purple50: "#F5EDFF",
  purple200: "#DDC7F7",
  purple600: "#8B2FD6",
  purple700: "#7E22CE",
  /** The edge of a card that waits for its persona. */
  dashed: "rgba(247, 242, 234, 0.5)",
  /** Behind the mark that stands for a portrait. */
  gradientMid: "#8E6FB0",
};

export type RecentLook = typeof recentLook;

const darkRecentLook: RecentLook = {
  ...recentLook,
  cream200: "#DDD2BF",
  cream300: "#C9BBA3",
  charcoal700: "#292524",
  charcoal500: "#3B3733",
  charcoal300: "#8F8882",
  charcoal200: "#A8A29E",
  charcoal100: "#CFCAC5",
  coral50: "#F7C9D2",
  mint100: "#C8F5DF",
  purple50: "#DFCBF5",
  purple200: "#BFA0E2",
  dashed: "rgba(247, 242, 234, 0.4)",
  gradientMid: "#5F4A7C",
};

export function resolveRecentLook(appearance: Appearance = "light"): RecentLook {
  return resolveScreenLook(appearance, recentLook, darkRecentLook);
}
