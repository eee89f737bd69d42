import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { LabelButton, type LabelButtonProps } from "../LabelButton";
import { LineIcon } from "../LineIcon";
import { homeLook } from "../look/home-look";
import { homeSoftShadow } from "../look/shadows";
import { glowHalo, homeOnGlow } from "./glow";
import { glowLook, glowText } from "./glow-look";

interface GlowButtonProps extends LabelButtonProps {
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
}

/**
 * The button of everything on the glow. While what it started is running, its label says so; it is `busy` only where
 * another label would move what stands beside it.
 */
export function GlowButton({
  tone = "quiet",
  large = false,
  icon,
  iconAfter,
  ...props
}: GlowButtonProps) {
  const ink = INKS[tone];
  const drawn = (mark: ReactNode) =>
    typeof mark === "string" ? <LineIcon path={mark} size={large ? 20 : 16} color={ink} /> : mark;
  return (
    <LabelButton
      {...props}
      before={drawn(icon)}
      after={drawn(iconAfter)}
      look={{
        face: [glowLook.pill, styles.button, styles[tone], large && styles.large],
        text: [styles.label, large && styles.largeLabel, tone === "plain" && glowHalo],
        ink,
        resting: 0.5,
      }}
    />
  );
}

const INKS = {
  bright: homeOnGlow.plate,
  danger: homeOnGlow.plate,
  quiet: homeOnGlow.ink,
  plain: homeOnGlow.ink,
};

const styles = StyleSheet.create({
  // In a row that wraps, its words break rather than leave the row.
  button: { maxWidth: "100%" },
  bright: { ...homeSoftShadow, borderColor: homeOnGlow.ink, backgroundColor: homeOnGlow.ink },
  danger: { ...homeSoftShadow, borderColor: homeLook.coral, backgroundColor: homeLook.coral },
  quiet: glowLook.chip,
  plain: {},
  large: { minHeight: 52, paddingVertical: 12 },
  label: { ...glowText.label, flexShrink: 1, textAlign: "center" },
  largeLabel: { fontSize: 16, lineHeight: 20 },
});
