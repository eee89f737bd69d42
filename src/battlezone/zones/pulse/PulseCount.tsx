import { StyleSheet, View } from "react-native";
import { CurrencyMark } from "../../../ui/CurrencyMark";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { pulseLabel } from "../../../words/currency-label";

/** How much pulse the user holds. */
export const PulseCount = ({ balance }: { balance: number }) => (
  <View accessible aria-label={pulseLabel(balance)} style={styles.chip}>
    <CurrencyMark id="pulse" />
    <Text numberOfLines={1} style={styles.count}>
      {balance}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  chip: { ...glowLook.badge, ...glowLook.row, alignSelf: "flex-start" },
  count: { ...glowText.label, fontVariant: ["tabular-nums"] },
});
