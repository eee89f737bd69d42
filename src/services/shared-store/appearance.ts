import type { ColorSchemeName } from "react-native";

/** How the user wants the app to look. */
export const APP_APPEARANCE = ["light", "night", "system"] as const;
export type AppAppearance = (typeof APP_APPEARANCE)[number];

export const parseAppAppearance = (text?: string): AppAppearance =>
  APP_APPEARANCE.find((appearance) => appearance === text) ?? "night";

/** The look itself, given what the phone is set to. */
export function resolvedAppearance(
  preference: AppAppearance,
  phone: ColorSchemeName | null | undefined,
): "light" | "dark" {
  if (preference === "system") return phone === "dark" ? "dark" : "light";
  return preference === "night" ? "dark" : "light";
}
