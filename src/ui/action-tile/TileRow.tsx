/*
 * Draws an action item as a full row: icon well, words, and at the end a pill, a chevron or
 * nothing. The layout is fixed here, while colours, press scale and the styles of the well, tag
 * and pill come in through a RowLook, so that one component serves different backgrounds. The
 * caller picks or builds that look, including how a selected row appears.
 */
import { StyleSheet, View } from "react-native";
import { Path, Svg } from "react-native-svg";
import { CalmButton } from "../CalmButton";
import { homeUiFace } from "../look/home-look";
import { Text } from "../text";
import { restOfRow } from "../use-beginning";
import { WriterIcon } from "../WriterIcon";
import { type ActionTileItem, spokenLabel, type TileProps } from "./item";
import type { RowLook } from "./row-looks";

/**
 * Here selected reaches only aria-selected. A change of colour has to be in the look already, as
 * softRowLook does it.
 */
export function TileRow({ item, selected, onPress, look }: TileProps & { look: RowLook }) {
  return (
    <CalmButton
      pressScale={look.pressScale}
      android_ripple={{ color: look.ripple }}
      aria-label={spokenLabel(item)}
      aria-selected={selected}
      onPress={onPress}
      style={[styles.row, look.row]}
    >
      <View style={[styles.well, look.well]}>
        <WriterIcon name={item.icon} size={20} color={look.icon} />
      </View>
      <View style={styles.words}>
        <View style={styles.heading}>
          <Text style={[styles.title, { color: look.title }]}>{item.label}</Text>
          {item.tag ? (
            <Text numberOfLines={1} style={look.tag}>
              {item.tag}
            </Text>
          ) : null}
        </View>
        {item.lede ? (
          <Text numberOfLines={2} style={[styles.lede, { color: look.lede }]}>
            {item.lede}
          </Text>
        ) : null}
      </View>
      <RowEnd item={item} look={look} />
    </CalmButton>
  );
}

/**
 * Picks what ends the row. The pill is hidden from screen readers because the button's spoken
 * label stands for the row, and that label has the title and lede but not the text of the pill.
 */
function RowEnd({ item, look }: { item: ActionTileItem; look: RowLook }) {
  // A cta comes first: with one the pill shows, even if chevron is false.
  if (item.cta) {
    return (
      <View aria-hidden style={[styles.pill, look.pill]}>
        <Text style={look.cta}>{item.cta}</Text>
        <Text style={look.plus}>+</Text>
      </View>
    );
  }
  // Compared with false on purpose, since chevron is optional and undefined has to keep the arrow.
  if (item.chevron === false) return null;
  return (
    <Svg aria-hidden width={16} height={16} viewBox="0 0 24 24">
      <Path
        d="M8.25 4.5l7.5 7.5-7.5 7.5"
        fill="none"
        stroke={look.chevron}
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/**
 * The order inside words matters: flexBasis comes after restOfRow to replace any basis from there.
 * The pill's automatic start margin pushes it to the end of its line, also when it has wrapped to
 * a line of its own.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    // In large text the pill stands below the words.
    flexWrap: "wrap",
    alignItems: "center",
    gap: 12,
    minHeight: 72,
    padding: 16,
    borderRadius: 24,
  },
  // Two wider than the gap of the row.
  well: { alignItems: "center", justifyContent: "center", width: 44, height: 44, marginEnd: 2 },
  words: { ...restOfRow, flexBasis: 108, gap: 2 },
  heading: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
  title: { ...homeUiFace("500"), flexShrink: 1, fontSize: 14, lineHeight: 18 },
  lede: { ...homeUiFace("400"), fontSize: 12, lineHeight: 16 },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    marginStart: "auto",
    borderRadius: 999,
  },
});
