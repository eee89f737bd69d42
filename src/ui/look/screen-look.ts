export type Appearance = "light" | "dark";

/**
 * Picks the palette of a screen family. A family keeps a light palette, a dark one that copies it
 * and replaces some colours, and a `resolve…Look(appearance)` of its own that ends here.
 */
export function resolveScreenLook<Look>(appearance: Appearance, light: Look, dark: Look): Look {
  return appearance === "dark" ? dark : light;
}
