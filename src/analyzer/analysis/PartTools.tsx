import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";

interface PartToolsProps {
  /** What the part is called where only "Select" and "Copy" stand. */
  name: string;
  copyLabel: string;
  isSelected: boolean;
  isCopied: boolean;
  onSelect: () => void;
  onCopy: () => void;
}

/** Selects a part of the analysis, or copies it. */
export function PartTools(props: PartToolsProps) {
  const { name, copyLabel, isSelected, isCopied, onSelect, onCopy } = props;
  const select = isSelected ? "Selected" : "Select";
  return (
    <View style={styles.tools}>
      <GlowButton
        label={select}
        aria-label={`${select} ${name}`}
        aria-selected={isSelected}
        tone={isSelected ? "bright" : "quiet"}
        pressScale={0.98}
        onPress={onSelect}
      />
      <GlowButton
        label={isCopied ? "Copied" : "Copy"}
        aria-label={copyLabel}
        icon={icons.clipboard}
        pressScale={0.98}
        onPress={onCopy}
      />
    </View>
  );
}

// Both stand at the end of their line, or on the next one, when a long name leaves them no room.
const styles = StyleSheet.create({ tools: { ...glowLook.row, marginStart: "auto" } });
