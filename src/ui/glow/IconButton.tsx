import { StyleSheet } from "react-native";
import { CalmButton } from "../CalmButton";
import { LineIcon } from "../LineIcon";
import { disc } from "../look/disc";
import { homeLook } from "../look/home-look";
import { homeOnGlow } from "./glow";

interface IconButtonProps {
  label: string;
  icon: string;
  /** For one that leads out of the app. */
  role?: "link";
  /** Without one the button only stands there. */
  onPress?: () => void;
  disabled?: boolean;
  /** Of buttons that stand for one choice. */
  selected?: boolean;
  /** Of a button that opens a part of the page. */
  expanded?: boolean;
  pressScale?: number;
}

export function IconButton({
  label,
  icon,
  role,
  onPress,
  disabled,
  selected,
  expanded,
  pressScale,
}: IconButtonProps) {
  const iconColor = selected === false ? homeOnGlow.muted : homeOnGlow.ink;
  return (
    <CalmButton
      {...(role && { role })}
      aria-label={label}
      aria-selected={selected}
      aria-expanded={expanded}
      static={!onPress}
      pressScale={pressScale}
      disabled={disabled}
      hitSlop={2}
      onPress={onPress}
      style={[
        styles.disc,
        selected && styles.selected,
        expanded && styles.expanded,
        disabled && styles.disabled,
      ]}
    >
      <LineIcon path={icon} size={18} color={expanded ? homeOnGlow.plate : iconColor} />
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  disc: {
    ...disc(40),
    borderWidth: 1,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.chip,
  },
  selected: { borderColor: homeOnGlow.ink, backgroundColor: "#54446E" },
  expanded: { borderColor: homeLook.coral, backgroundColor: homeLook.coral },
  disabled: { opacity: 0.5 },
});
