/*
 * Draws an action item as a centred half-width tile in the clay look: an icon in a coloured well,
 * the label below it, then the lede if there is one. Colours come from the theme's scheme, while
 * shadows, the tile's radius and the press scale come from what resolveClay gives for the current
 * appearance. The measures that depend on neither stand in the style sheet.
 */
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../CalmButton";
import { clayShadow, resolveClay } from "../look/clay";
import { useDsTheme } from "../look/theme";
import { typeface } from "../look/typefaces";
import { Text } from "../text";
import { WriterIcon } from "../WriterIcon";
import { halfRow } from "./half-row";
import { spokenLabel, type TileProps } from "./item";

/**
 * Keeps no state of its own. The selected flag only changes the fill from surfaceElevated to
 * selectionWash, which is also the colour of the ripple.
 */
export function ClayTile({ item, selected, onPress }: TileProps) {
  const { appearance, scheme } = useDsTheme();
  const clay = resolveClay(appearance);
  return (
    <CalmButton
      pressScale={clay.pressScale}
      android_ripple={{ color: scheme.selectionWash }}
      aria-label={spokenLabel(item)}
      onPress={onPress}
      style={[
        styles.tile,
        clayShadow(clay.card),
        {
          borderRadius: clay.radius.tile,
          backgroundColor: selected ? scheme.selectionWash : scheme.surfaceElevated,
        },
      ]}
    >
      <View style={[styles.well, { backgroundColor: scheme.primary }, clayShadow(clay.button)]}>
        <WriterIcon name={item.icon} size={22} color={scheme.onPrimary} />
      </View>
      <Text numberOfLines={2} style={[styles.label, { color: scheme.onBackground }]}>
        {item.label}
      </Text>
      {item.lede ? (
        <Text numberOfLines={2} style={[styles.lede, { color: scheme.onSurfaceVariant }]}>
          {item.lede}
        </Text>
      ) : null}
    </CalmButton>
  );
}

/**
 * Both texts need textAlign as well: alignItems centres their boxes, but the lines of a wrapped
 * label would still start at one edge.
 */
const styles = StyleSheet.create({
  tile: {
    ...halfRow,
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    minHeight: 148,
    paddingHorizontal: 14,
    paddingVertical: 16,
  },
  well: {
    alignItems: "center",
    justifyContent: "center",
    width: 52,
    height: 52,
    borderRadius: 14,
  },
  label: { ...typeface("bold"), fontSize: 15, lineHeight: 20, textAlign: "center" },
  lede: { ...typeface("regular"), fontSize: 13, lineHeight: 18, textAlign: "center" },
});
