import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import { CalmButton } from "../../ui/CalmButton";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";
import { usePageHeight } from "../../ui/use-page-height";

interface PictureTileProps extends Omit<ComponentProps<typeof CalmButton>, "children" | "style"> {
  "aria-label": string;
  /** Where its picture may be, and the letter in place of one. */
  picture: Pick<ComponentProps<typeof ResourceThumb>, "findId" | "remoteUrl" | "mark">;
  /** Of the picture: its width for each unit of height. Without one it is flat. */
  aspectRatio?: number;
  /** A small line above the title. */
  kicker?: string;
  title: string;
  titleLines?: number;
  detail?: string;
}

/** Something saved, to open or to choose: a picture with a few words below it. */
export function PictureTile({
  picture,
  aspectRatio,
  kicker,
  title,
  titleLines = 2,
  detail,
  ...button
}: PictureTileProps) {
  const lines = useLines();
  // On a wide screen a portrait picture would be higher than that. A phone makes it less wide then.
  const maxHeight = usePageHeight() * MOST_OF_PAGE;
  return (
    <CalmButton
      aria-valuetext={[kicker, detail].filter(Boolean).join(", ")}
      {...button}
      style={({ pressed }) => [
        styles.tile,
        (button["aria-selected"] || pressed) && styles.selected,
        button["aria-busy"] && styles.busy,
      ]}
    >
      <ResourceThumb
        {...picture}
        markColor={homeOnGlow.muted}
        style={[styles.cover, aspectRatio ? { aspectRatio, maxHeight } : styles.flat]}
      />
      <View style={styles.words}>
        {kicker ? (
          <Text numberOfLines={lines(1)} style={glowText.caption}>
            {kicker}
          </Text>
        ) : null}
        <Text numberOfLines={lines(titleLines)} style={styles.title}>
          {title}
        </Text>
        {detail ? (
          <Text numberOfLines={lines(2)} style={glowText.caption}>
            {detail}
          </Text>
        ) : null}
      </View>
    </CalmButton>
  );
}

const COVER_HEIGHT = 88;
const MOST_OF_PAGE = 0.6;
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
  busy: { opacity: 0.6 },
  cover: {
    alignSelf: "center",
    width: "100%",
    // On a phone a flat picture would grow wider too, as it reaches its least height.
    maxWidth: "100%",
    minHeight: COVER_HEIGHT,
    overflow: "hidden",
    borderRadius: 14,
    backgroundColor: homeOnGlow.chip,
  },
  flat: { height: COVER_HEIGHT },
  words: { gap: 2, paddingHorizontal: 6, paddingTop: 8, paddingBottom: 4 },
  title: { ...glowText.label, fontSize: 15, lineHeight: 20 },
});
