import { homeOnGlow } from "../glow/glow";

/** Colours of a control that lies on a picture: a light one stands out, a quiet one lets it through. */
export const storyTones = {
  light: { fill: homeOnGlow.ink, ink: homeOnGlow.plate, ripple: "rgba(28, 22, 38, 0.14)" },
  quiet: {
    fill: "rgba(28, 22, 38, 0.45)",
    ink: homeOnGlow.ink,
    ripple: "rgba(247, 242, 234, 0.14)",
  },
};

export type StoryTone = keyof typeof storyTones;
