import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { homeGlowCardPlate } from "../../../ui/glow/glow";
import { icons } from "../../../ui/icons";
import { LineIcon } from "../../../ui/LineIcon";
import { disc } from "../../../ui/look/disc";
import { stan } from "./stan";

interface MicBadgeProps {
  isOpen: boolean;
  /** What a press does, for whom. */
  label: string;
  disabled?: boolean;
  /** Without it the badge only shows. */
  onPress?: () => void;
}

/** On the corner of a face: whether its microphone is open. */
export function MicBadge({ isOpen, label, disabled, onPress }: MicBadgeProps) {
  const mark = (
    <View style={[styles.badge, { backgroundColor: isOpen ? stan.lime : stan.danger }]}>
      <LineIcon path={isOpen ? icons.microphone : icons.muted} size={14} color={stan.onLime} />
    </View>
  );
  if (!onPress) return <View style={[styles.corner, styles.still]}>{mark}</View>;
  return (
    <CalmButton
      aria-label={label}
      disabled={disabled}
      hitSlop={4}
      pressScale={0.98}
      onPress={onPress}
      style={[styles.corner, disabled && styles.resting]}
    >
      {mark}
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  corner: {
    position: "absolute",
    right: -16,
    bottom: -16,
    alignItems: "center",
    justifyContent: "center",
    width: 48,
    height: 48,
  },
  still: { pointerEvents: "none" },
  resting: { opacity: 0.45 },
  badge: { ...disc(22), borderWidth: 2, borderColor: homeGlowCardPlate },
});
