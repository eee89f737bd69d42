import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { CardHead } from "./CardHead";
import { quoted } from "./quoted";

interface AlternatesCardProps {
  lines: string[];
  onCopy: (line: string) => void;
}

/** Other ways to begin, each a press away from the clipboard. */
export const AlternatesCard = ({ lines, onCopy }: AlternatesCardProps) => (
  <View style={glowLook.card}>
    <CardHead title="ALTERNATE STARTERS" tag={`${lines.length} IN QUEUE`} />
    {lines.map((line) => (
      <CalmButton
        key={line}
        aria-label={`Copy ${line}`}
        pressScale={0.98}
        onPress={() => onCopy(line)}
        style={styles.chip}
      >
        <Text style={styles.line}>{quoted(line)}</Text>
        <LineIcon path={icons.copy} size={16} color={homeOnGlow.muted} />
      </CalmButton>
    ))}
  </View>
);

const styles = StyleSheet.create({
  chip: {
    ...glowLook.pill,
    ...glowLook.chip,
    justifyContent: "space-between",
    borderRadius: 22,
    paddingVertical: 10,
  },
  line: { ...glowText.line, ...italicFace(), flexShrink: 1 },
});
