/*
 * Draws one recent thing as a small upright button: a mark made from the title in place of a
 * picture, with a play sign in the corner and the words along the bottom laid over it. It keeps no
 * state, and a press goes straight to the item's own `onPress`.
 */
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../ui/CalmButton";
import { homeGlowCardPlate, homeOnGlow } from "../ui/glow/glow";
import { homeUiFace } from "../ui/home-look";
import { initial } from "../ui/initial";
import { homeGlowCardShadow } from "../ui/shadows";
import { Text } from "../ui/text";

/** Something recent that the user can open. */
export interface ShareReelItem {
  /**
   * Not read by the card: the rail uses it as the key, so it must be unique within one list.
   */
  id: string;
  title: string;
  detail?: string;
  /**
   * Stands in for the words on the card when it is read aloud, so it has to make sense alone.
   */
  accessibilityLabel: string;
  onPress: () => void;
}

export function ShareReelCard({ title, detail, accessibilityLabel, onPress }: ShareReelItem) {
  return (
    <CalmButton
      pressScale={0.97}
      aria-label={accessibilityLabel}
      onPress={onPress}
      style={styles.card}
    >
      <Text style={styles.mark}>{initial(title)}</Text>
      <View style={styles.playPill}>
        <View style={styles.play} />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {detail ? (
          <Text numberOfLines={1} style={styles.detail}>
            {detail}
          </Text>
        ) : null}
      </View>
    </CalmButton>
  );
}

const shade = "rgba(0, 0, 0, 0.55)";
/**
 * Spread first in each style, so that `detail` can put its muted colour over the ink.
 */
const words = { ...homeUiFace(), color: homeOnGlow.ink };

/**
 * The play sign is a triangle made of borders: 7 wide on the left, with 4 above and 4 below
 * transparent, it points right and is 8 high. The strip of words is 72 high; less twice 8 of
 * padding that leaves 56, enough for two lines of title and one of detail, 2 × 15 + 13 = 43.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: "center",
    justifyContent: "center",
    width: 92,
    height: 148,
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 18,
    borderColor: homeOnGlow.line,
    backgroundColor: homeGlowCardPlate,
    ...homeGlowCardShadow,
  },
  mark: { ...words, fontSize: 28, lineHeight: 34 },
  playPill: {
    position: "absolute",
    top: 8,
    left: 8,
    alignItems: "center",
    justifyContent: "center",
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: shade,
  },
  play: {
    marginLeft: 2,
    borderLeftWidth: 7,
    borderTopWidth: 4,
    borderBottomWidth: 4,
    borderLeftColor: homeOnGlow.ink,
    borderTopColor: "transparent",
    borderBottomColor: "transparent",
  },
  words: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: "flex-end",
    height: 72,
    padding: 8,
    backgroundColor: shade,
  },
  title: { ...words, fontSize: 12, lineHeight: 15 },
  detail: { ...words, fontSize: 10, lineHeight: 13, color: homeOnGlow.muted },
});
