import { StyleSheet, View } from "react-native";
import { icons } from "../icons";
import { Text } from "../text";
import { glowLook, glowText } from "./glow-look";
import { IconButton } from "./IconButton";

/** Two cards to a row, or one. */
export type CardLayout = "grid" | "list";

interface LayoutHeadProps {
  title: string;
  /** How many cards there are: "3 folders". */
  count: string;
  layout: CardLayout;
  /** What the buttons of the layouts are called. */
  labels: Record<CardLayout, string>;
  onLayout: (layout: CardLayout) => void;
}

/** Names a list of cards, and has the user choose how they stand. */
export function LayoutHead({ title, count, layout, labels, onLayout }: LayoutHeadProps) {
  const choice = (of: CardLayout) => ({
    label: labels[of],
    icon: icons[of],
    selected: layout === of,
    onPress: () => onLayout(of),
  });
  return (
    <View style={glowLook.row}>
      <View style={styles.names}>
        <Text role="heading" style={glowText.title}>
          {title}
        </Text>
        <Text style={glowText.caption}>{count}</Text>
      </View>
      <IconButton {...choice("grid")} />
      <IconButton {...choice("list")} />
    </View>
  );
}

const styles = StyleSheet.create({
  names: {
    ...glowLook.plate,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    columnGap: 8,
    flexShrink: 1,
    paddingVertical: 6,
  },
});
