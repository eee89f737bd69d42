import { ActivityIndicator, StyleSheet } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { homeSoftShadow } from "../../../ui/look/shadows";
import { Text } from "../../../ui/text";
import { stan } from "./stan";

interface ZonePressProps {
  label: string;
  /** What a screen reader says, where the label alone wouldn't tell. */
  "aria-label"?: string;
  tone?: keyof typeof INKS;
  /** For what a view is there to do: the tone fills the button. */
  isFilled?: boolean;
  /** Takes the free width of its row. */
  grows?: boolean;
  /** For a narrow tile. */
  isSmall?: boolean;
  disabled?: boolean;
  /** What it started is still running. */
  isBusy?: boolean;
  onPress: () => void;
}

const INKS = { ink: homeOnGlow.ink, accent: stan.lime, danger: stan.danger };

/** The button of the live zones. While it is busy a spinner stands in place of its label. */
export function ZonePress({
  label,
  "aria-label": spoken = label,
  tone = "ink",
  isFilled = false,
  grows = false,
  isSmall = false,
  disabled = false,
  isBusy = false,
  onPress,
}: ZonePressProps) {
  const rests = disabled || isBusy;
  const color = isFilled ? homeOnGlow.plate : INKS[tone];
  const face = isFilled
    ? [styles.filled, { backgroundColor: INKS[tone] }]
    : [glowLook.chip, tone !== "ink" && { borderColor: color }];
  return (
    <CalmButton
      aria-label={spoken}
      aria-busy={isBusy}
      disabled={rests}
      pressScale={0.98}
      onPress={onPress}
      style={[
        glowLook.pill,
        styles.button,
        face,
        grows && styles.grows,
        isSmall && styles.small,
        rests && styles.resting,
      ]}
    >
      {/* Unseen it still keeps the button's width: its neighbours stay where they are. */}
      <Text
        style={[
          styles.label,
          isFilled && styles.large,
          isSmall && glowText.label,
          { color },
          isBusy && styles.unseen,
        ]}
      >
        {label}
      </Text>
      {isBusy && <ActivityIndicator color={color} style={StyleSheet.absoluteFill} />}
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 48, minHeight: 48 },
  filled: { ...homeSoftShadow, minHeight: 52, borderColor: homeOnGlow.line },
  // As high as the others of its row, too.
  grows: { flexGrow: 1, flexShrink: 1, alignSelf: "stretch" },
  small: { minHeight: 44, paddingHorizontal: 8, paddingVertical: 6 },
  resting: { opacity: 0.45 },
  label: { ...glowText.label, flexShrink: 1, fontSize: 16, lineHeight: 20, textAlign: "center" },
  large: { fontSize: 18, lineHeight: 22 },
  unseen: { opacity: 0 },
});
