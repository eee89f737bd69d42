import type { ComponentProps, ReactNode } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { CalmButton } from "../CalmButton";
import { LineIcon } from "../LineIcon";
import { homeLook } from "../look/home-look";
import { homeSoftShadow } from "../look/shadows";
import { Text } from "../text";
import { glowHalo, homeOnGlow } from "./glow";
import { glowLook, glowText } from "./glow-look";

interface GlowButtonProps extends Omit<ComponentProps<typeof CalmButton>, "children" | "style"> {
  label: string;
  /** What a screen reader says, where the label alone wouldn't tell. */
  "aria-label"?: string;
  /**
   * "bright" is for what a page is there to do, or for what is chosen; "danger" for what can't be
   * undone; "plain" is words alone.
   */
  tone?: keyof typeof INKS;
  /** For a whole page or sheet, rather than for a part of it. */
  large?: boolean;
  /** Before the label: the path of a `LineIcon`, or a mark in colours of its own. */
  icon?: ReactNode;
  /** The same after the label. */
  iconAfter?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The button of everything on the glow. */
export function GlowButton({
  label,
  "aria-label": spoken = label,
  tone = "quiet",
  large = false,
  icon,
  iconAfter,
  style,
  ...props
}: GlowButtonProps) {
  const color = INKS[tone];
  const drawn = (mark: ReactNode) =>
    typeof mark === "string" ? <LineIcon path={mark} size={large ? 20 : 16} color={color} /> : mark;
  return (
    <CalmButton
      {...props}
      aria-label={spoken}
      style={[
        glowLook.pill,
        styles[tone],
        large && styles.large,
        props.disabled && styles.disabled,
        style,
      ]}
    >
      {drawn(icon)}
      <Text
        style={[styles.label, large && styles.largeLabel, tone === "plain" && glowHalo, { color }]}
      >
        {label}
      </Text>
      {drawn(iconAfter)}
    </CalmButton>
  );
}

const INKS = {
  bright: homeOnGlow.plate,
  danger: homeOnGlow.plate,
  quiet: homeOnGlow.ink,
  plain: homeOnGlow.ink,
};

const styles = StyleSheet.create({
  bright: { ...homeSoftShadow, borderColor: homeOnGlow.ink, backgroundColor: homeOnGlow.ink },
  danger: { ...homeSoftShadow, borderColor: homeLook.coral, backgroundColor: homeLook.coral },
  quiet: glowLook.chip,
  plain: {},
  large: { minHeight: 52, paddingVertical: 12 },
  disabled: { opacity: 0.5 },
  label: { ...glowText.label, flexShrink: 1, textAlign: "center" },
  largeLabel: { fontSize: 16, lineHeight: 20 },
});
