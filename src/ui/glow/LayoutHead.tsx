import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { countOf } from "./count-of";

/** Two shelves to a row, or one. */
export type ShelfLayout = "grid" | "list";

interface ShelvesHeadProps {
  /** Of all shelves, also while a filter hides some. */
  count: number;
  layout: ShelfLayout;
  onLayout: (layout: ShelfLayout) => void;
}

export function ShelvesHead({ count, layout, onLayout }: ShelvesHeadProps) {
  const choice = (of: ShelfLayout) => ({ selected: layout === of, onPress: () => onLayout(of) });
  return (
    <View style={styles.head}>
      <View style={styles.names}>
        <Text role="heading" style={glowText.title}>
          Collections
        </Text>
        <Text style={glowText.caption}>{countOf(count, "folder")}</Text>
      </View>
      <IconButton label="Grid view" icon={icons.grid} {...choice("grid")} />
      <IconButton label="List view" icon={icons.list} {...choice("list")} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: glowLook.row,
  names: {
    ...glowLook.plate,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    columnGap: 8,
    flexShrink: 1,
    marginEnd: "auto",
    paddingVertical: 6,
  },
});
