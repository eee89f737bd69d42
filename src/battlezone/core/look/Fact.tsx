import { StyleSheet, View } from "react-native";
import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";

/** One thing about a fight, with its name above it. */
export const Fact = ({ name, value }: { name: string; value: string }) => (
  <View style={styles.fact}>
    <Text style={glowText.caption}>{name}</Text>
    <Text style={glowText.label}>{value}</Text>
  </View>
);

/** Several of them side by side, as far as there is room. */
export const factRow = { flexDirection: "row", flexWrap: "wrap", gap: 12 } as const;

const styles = StyleSheet.create({ fact: { flexGrow: 1, gap: 2 } });
