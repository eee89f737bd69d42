/*
 * Draws an action item as a half-width card of fixed height, with the icon well at the top and the
 * words at the bottom. The corner across from the well holds the room faces, a tag or nothing. One
 * SoftLook, resolved from the theme's appearance, is passed down to the well, the tag and the
 * faces, so their colours change together between light and dark.
 */
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../CalmButton";
import { Dot } from "../Dot";
import { homeUiFace } from "../look/home-look";
import { homeCardShadow } from "../look/shadows";
import { useDsTheme } from "../look/theme";
import { Text } from "../text";
import { WriterIcon } from "../WriterIcon";
import { halfRow } from "./half-row";
import { spokenLabel, type TileProps } from "./item";
import { RoomsFaceStack } from "./RoomsFaceStack";
import { resolveSoftLook, tagStyle, wellTint } from "./soft-look";

/**
 * An item with both faceStack and a tag shows only the faces. The ternaries on tag and lede turn
 * an empty string into null, where && would leave a bare string inside a View, which React Native
 * refuses. The live flag is a boolean, so && will do there.
 */
export function SoftCard({ item, selected, onPress }: TileProps) {
  const look = resolveSoftLook(useDsTheme().appearance);
  return (
    <CalmButton
      android_ripple={{ color: "rgba(18, 18, 18, 0.08)" }}
      aria-label={spokenLabel(item)}
      aria-selected={selected}
      onPress={onPress}
      style={[
        styles.card,
        { borderColor: look.edge, backgroundColor: selected ? look.selected : look.white },
      ]}
    >
      <View style={styles.top}>
        <View style={[styles.well, wellTint(look, item.well)]}>
          <WriterIcon name={item.icon} size={18} color={look.noir} />
        </View>
        {item.faceStack ? (
          <RoomsFaceStack look={look} />
        ) : item.tag ? (
          <Text numberOfLines={1} style={tagStyle(look, item.tagTone)}>
            {item.tag}
          </Text>
        ) : null}
      </View>
      <View style={styles.words}>
        <View style={styles.heading}>
          <Text numberOfLines={2} style={[styles.title, { color: look.noir }]}>
            {item.label}
          </Text>
          {item.live && <Dot size={8} color={look.emerald} />}
        </View>
        {item.lede ? (
          <Text
            numberOfLines={2}
            style={[styles.lede, { color: selected ? look.selectedLede : look.noir50 }]}
          >
            {item.lede}
          </Text>
        ) : null}
      </View>
    </CalmButton>
  );
}

/**
 * The height leaves 160 - 32 of padding - 2 of border = 126 for the content. At normal text size a
 * well of 40 and words of 2 × 22 + 4 + 2 × 16 = 80 take 120 of it, so the limits of two lines
 * matter here.
 */
const styles = StyleSheet.create({
  card: {
    ...halfRow,
    justifyContent: "space-between",
    height: 160,
    padding: 16,
    borderWidth: 1,
    borderRadius: 24,
    ...homeCardShadow,
  },
  top: {
    flexDirection: "row",
    alignItems: "flex-start",
    justifyContent: "space-between",
    gap: 8,
  },
  well: {
    alignItems: "center",
    justifyContent: "center",
    width: 40,
    height: 40,
    borderWidth: 1,
    borderRadius: 16,
  },
  words: { gap: 4 },
  heading: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
  title: { ...homeUiFace("700"), fontSize: 16, lineHeight: 22, letterSpacing: -0.2 },
  lede: { ...homeUiFace("400"), fontSize: 12, lineHeight: 16 },
});
