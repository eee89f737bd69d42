import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { initial } from "../../ui/initial";
import { Text } from "../../ui/text";
import { findImageUrl } from "../media/find-image";
import { ResourceThumb } from "../media/ResourceThumb";
import { coverAspect, findTitle, type ShownFind, tileWords } from "./tile-words";

interface SaveTileProps {
  find: ShownFind;
  /** Whether it is chosen for a room; left out where nothing is chosen. */
  isSelected?: boolean;
  onPress: () => void;
  /** Opens what else can be done with the find. */
  onLongPress?: () => void;
}

/** A find on a shelf. */
export function SaveTile({ find, isSelected, onPress, onLongPress }: SaveTileProps) {
  const title = findTitle(find);
  const { kicker, detail } = tileWords(find);
  const shownKicker = isSelected ? "Selected" : kicker;
  const aspectRatio = coverAspect(find);
  return (
    <CalmButton
      aria-label={title}
      aria-selected={isSelected}
      onPress={onPress}
      {...(onLongPress && {
        onLongPress,
        delayLongPress: 400,
        accessibilityHint: "Long press for more options",
        accessibilityActions: [{ name: "longpress", label: "More options" }],
        onAccessibilityAction: onLongPress,
      })}
      style={({ pressed }) => [styles.tile, (isSelected || pressed) && styles.selected]}
    >
      <ResourceThumb
        findId={find.id}
        remoteUrl={findImageUrl(find)}
        mark={initial(kicker || title)}
        markColor={homeOnGlow.muted}
        style={[styles.cover, aspectRatio ? { aspectRatio } : styles.flat]}
      />
      <View style={styles.words}>
        {shownKicker ? (
          <Text numberOfLines={1} style={glowText.caption}>
            {shownKicker}
          </Text>
        ) : null}
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {detail ? (
          <Text numberOfLines={2} style={glowText.caption}>
            {detail}
          </Text>
        ) : null}
      </View>
    </CalmButton>
  );
}

const COVER_HEIGHT = 88;
const SELECTED = "#FBBF24";

const styles = StyleSheet.create({
  tile: { ...homeGlowCardFace, padding: 8, borderRadius: 22 },
  // Side by side: a colour for the whole edge would give way to the bevel.
  selected: {
    backgroundColor: homeOnGlow.plate,
    borderTopColor: SELECTED,
    borderRightColor: SELECTED,
    borderBottomColor: SELECTED,
    borderLeftColor: SELECTED,
  },
  cover: {
    width: "100%",
    minHeight: COVER_HEIGHT,
    overflow: "hidden",
    borderRadius: 14,
    backgroundColor: homeOnGlow.chip,
  },
  flat: { height: COVER_HEIGHT },
  words: { gap: 2, paddingHorizontal: 6, paddingTop: 8, paddingBottom: 4 },
  title: { ...glowText.label, fontSize: 15, lineHeight: 20 },
});
