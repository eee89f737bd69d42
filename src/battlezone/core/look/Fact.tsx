import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowText } from "../../../ui/glow/glow-look";
import { LineIcon } from "../../../ui/LineIcon";
import { Text } from "../../../ui/text";

interface FactProps {
  name: string;
  value: string;
  /** Before the name: the path of a `LineIcon`. */
  icon?: string;
}

/** One thing about a fight, with its name above it. */
export const Fact = ({ name, value, icon }: FactProps) => (
  <View accessible style={styles.fact}>
    <View style={styles.name}>
      {icon && <LineIcon path={icon} size={14} color={homeOnGlow.muted} />}
      <Text style={glowText.caption}>{name}</Text>
    </View>
    <Text style={glowText.label}>{value}</Text>
  </View>
);

/** Several of them side by side, as far as there is room. */
export const factRow = { flexDirection: "row", flexWrap: "wrap", gap: 12 } as const;

const styles = StyleSheet.create({
  fact: { flexGrow: 1, gap: 2 },
  name: { flexDirection: "row", alignItems: "center", gap: 4 },
});
