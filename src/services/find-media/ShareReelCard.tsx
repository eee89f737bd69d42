import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { glowHalo, homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { disc } from "../../ui/look/disc";
import { homeLook, homeUiFace } from "../../ui/look/home-look";
import { homeGlowCardShadow } from "../../ui/look/shadows";
import { Text } from "../../ui/text";
import { useCardWidth } from "../../ui/use-card-width";
import { initial } from "../../words/initial";
import { ResourceThumb } from "./ResourceThumb";

/** Something recent that the user can open. */
export interface ShareReelItem {
  id: string;
  title: string;
  /** The picture's address on the web. */
  cover?: string;
  /** The find whose picture the server may have. */
  findId?: string;
  /** Where else on the server a picture may be; begins with "/". */
  thumbPath?: string;
  detail?: string;
  /** Going on now, or new. */
  live?: boolean;
  /** Left out where cards can't be chosen. */
  selected?: boolean;
  accessibilityLabel: string;
  onPress: () => void;
}

export function ShareReelCard(item: ShareReelItem) {
  const { title, detail, live, selected } = item;
  const width = useCardWidth(92);
  return (
    <CalmButton
      pressScale={0.97}
      aria-label={item.accessibilityLabel}
      aria-selected={selected}
      onPress={item.onPress}
      style={[styles.card, { width }, selected && styles.selected]}
    >
      <ResourceThumb
        findId={item.findId}
        remoteUrl={item.cover}
        proxyPath={item.thumbPath}
        style={StyleSheet.absoluteFill}
        fallback={
          <Text allowFontScaling={false} style={styles.mark}>
            {initial(title)}
          </Text>
        }
      />
      <View style={styles.playPill}>
        <View style={styles.play} />
      </View>
      {live && <View style={styles.live} />}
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
const words = { ...homeUiFace(), ...glowHalo, color: homeOnGlow.ink };

const styles = StyleSheet.create({
  card: {
    alignItems: "center",
    justifyContent: "center",
    height: 148,
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 18,
    borderColor: homeOnGlow.line,
    backgroundColor: homeGlowCardPlate,
    ...homeGlowCardShadow,
  },
  selected: { borderWidth: 2, borderColor: "#FBBF24" },
  // In the middle of what the words leave free.
  mark: { ...words, marginBottom: 52, fontSize: 28, lineHeight: 34 },
  playPill: { position: "absolute", top: 8, left: 8, ...disc(22), backgroundColor: shade },
  // Turned, as phones that begin at the right exchange the sides of a border.
  play: {
    borderBottomWidth: 7,
    borderLeftWidth: 4,
    borderRightWidth: 4,
    borderBottomColor: homeOnGlow.ink,
    borderLeftColor: "transparent",
    borderRightColor: "transparent",
    transform: [{ translateX: 1 }, { rotate: "90deg" }],
  },
  live: {
    position: "absolute",
    top: 8,
    right: 8,
    width: 14,
    height: 14,
    borderWidth: 2,
    borderRadius: 7,
    borderColor: homeOnGlow.ink,
    backgroundColor: homeLook.emerald,
  },
  words: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: "flex-end",
    minHeight: 72,
    padding: 8,
    backgroundColor: shade,
  },
  title: { ...words, fontSize: 12, lineHeight: 15 },
  detail: { ...words, fontSize: 10, lineHeight: 13 },
});
