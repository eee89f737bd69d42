import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { LabelButton, type LabelButtonProps } from "../../../ui/LabelButton";
import { homeSoftShadow } from "../../../ui/look/shadows";
import { stan } from "./stan";

interface ZonePressProps extends Omit<LabelButtonProps, "busy" | "style"> {
  tone?: keyof typeof INKS;
  /** For what a view is there to do: light, whatever its tone. */
  isFilled?: boolean;
  /** Takes the free width of its row. */
  grows?: boolean;
  /** For a narrow tile. */
  isSmall?: boolean;
  /** What it started is still running. */
  isBusy?: boolean;
}

const INKS = { ink: homeOnGlow.ink, accent: stan.lime, danger: stan.danger };

/** The button of the live zones. */
export function ZonePress({
  tone = "ink",
  isFilled = false,
  grows = false,
  isSmall = false,
  isBusy = false,
  ...props
}: ZonePressProps) {
  const color = INKS[tone];
  return (
    <LabelButton
      {...props}
      busy={isBusy}
      look={{
        face: [
          glowLook.pill,
          styles.button,
          isFilled ? styles.filled : [glowLook.chip, tone !== "ink" && { borderColor: color }],
          grows && styles.grows,
          isSmall && styles.small,
        ],
        text: [styles.label, isFilled && styles.large, isSmall && glowText.label],
        ink: isFilled ? homeOnGlow.plate : color,
        resting: 0.45,
      }}
    />
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 48, minHeight: 48 },
  filled: {
    ...homeSoftShadow,
    minHeight: 52,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.ink,
  },
  // As high as the others of its row, too.
  grows: { flexGrow: 1, flexShrink: 1, alignSelf: "stretch" },
  small: { minHeight: 44, paddingHorizontal: 8, paddingVertical: 6 },
  label: { ...glowText.label, flexShrink: 1, fontSize: 16, lineHeight: 20, textAlign: "center" },
  large: { fontSize: 18, lineHeight: 22 },
});
