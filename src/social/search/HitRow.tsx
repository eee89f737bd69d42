/*
 * Draws one search hit as a pressable card, with a thumbnail and a second line only where the hit
 * has them. The row is memoized, so it renders again only when `hit` or `onPress` is a different
 * value.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { initial } from "../../words/initial";
import type { SearchHit } from "./search-hit";

interface HitRowProps {
  hit: SearchHit;
  /**
   * Gets the hit back, so that one function can serve all rows. A new function on each render of
   * the list would undo the memo.
   */
  onPress: (hit: SearchHit) => void;
}

/** What a search has found, in the list. */
export const HitRow = memo(function HitRow({ hit, onPress }: HitRowProps) {
  return (
    <CalmButton
      aria-label={hit.title}
      aria-valuetext={hit.subtitle}
      pressScale={0.98}
      onPress={() => onPress(hit)}
      style={styles.row}
    >
      {hit.thumb && (
        <ResourceThumb
          {...hit.thumb}
          mark={initial(hit.title)}
          markColor={homeOnGlow.ink}
          style={styles.thumb}
        />
      )}
      <View style={styles.words}>
        <Text numberOfLines={2} style={glowText.rowTitle}>
          {hit.title}
        </Text>
        {hit.subtitle && (
          <Text numberOfLines={2} style={styles.subtitle}>
            {hit.subtitle}
          </Text>
        )}
      </View>
    </CalmButton>
  );
});

/**
 * `flex: 1` with `minWidth: 0` lets the words shrink beside the 48-wide thumbnail, so that long
 * titles wrap and are cut after two lines.
 */
const styles = StyleSheet.create({
  row: { ...glowLook.card, flexDirection: "row", alignItems: "center", gap: 12, padding: 14 },
  thumb: { width: 48, height: 48, borderRadius: 12, backgroundColor: homeOnGlow.chip },
  words: { flex: 1, minWidth: 0, gap: 2 },
  subtitle: { ...glowText.lede, ...italicFace(), fontSize: 14, lineHeight: 19 },
});
