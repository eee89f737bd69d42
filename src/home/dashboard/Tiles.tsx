/*
 * Draws two tiles side by side from a fixed list. Nothing here reads a setting or the clock: the
 * hours and the live line are plain text, and a new tile is a new entry in the list.
 */
import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";

/**
 * The label is also the React key, so it has to be unique. Where isLive is left out it is
 * undefined, and the style list skips it; the second entry sets it and gets the chip behind its
 * line.
 */
const TILES = [
  { label: "NIGHTS", icon: icons.moon, title: "Quiet Mode", line: "11 PM — 7 AM" },
  { label: "LOOK", icon: icons.eye, title: "Active Shield", line: "LIVE ON TAP", isLive: true },
];

/** What the keyboard does by itself. */
export const Tiles = () => (
  <View style={styles.tiles}>
    {TILES.map(({ label, icon, title, line, isLive }) => (
      <View key={label} style={styles.tile}>
        <View style={styles.head}>
          <Text style={[glowText.caption, glowText.capitals]}>{label}</Text>
          <LineIcon path={icon} size={18} color={homeOnGlow.muted} />
        </View>
        <Text style={glowText.title}>{title}</Text>
        <View style={[styles.line, isLive && styles.live]}>
          <Dot color={homeOnGlow.ink} />
          <Text style={[glowText.caption, styles.words]}>{line}</Text>
        </View>
      </View>
    ))}
  </View>
);

/**
 * With flex 1 and minWidth 0 the tiles share the width equally, however long their words are. The
 * live chip needs flex-start, or its background would run across the whole tile.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: "row", gap: 12 },
  tile: { ...glowLook.card, flex: 1, minWidth: 0, gap: 8, padding: 14 },
  head: { ...glowLook.row, justifyContent: "space-between" },
  line: { ...glowLook.row, gap: 6 },
  live: {
    alignSelf: "flex-start",
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: homeOnGlow.chip,
  },
  words: { flexShrink: 1 },
});
