/*
 * Text that takes its type from `variant` and its colour from the theme by `tone`. The caller's
 * `style` is applied last and wins over both, so a `color` in it makes `tone` void.
 */
import type { ComponentPropsWithRef } from "react";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";
import { Text } from "../text";

interface DsTextProps extends ComponentPropsWithRef<typeof Text> {
  variant?: keyof typeof typography;
  tone?:
    | "onBackground"
    | "onSurface"
    | "onSurfaceVariant"
    | "primary"
    | "error"
    | "warning"
    | "onPrimary"
    | "onPrimaryContainer";
}

export function DsText({
  variant = "bodyMedium",
  tone = "onSurface",
  style,
  ...props
}: DsTextProps) {
  const { scheme } = useDsTheme();
  // The primary colour is too pale to read.
  const color = scheme[tone === "primary" ? "onBackground" : tone];
  return <Text {...props} style={[typography[variant], { color }, style]} />;
}
