/*
 * Draws one shelf as a pressable card: a picture, its name with a coloured mark, and how many
 * saves it holds. The same parts serve two layouts, a wide picture above the words or a 96-point
 * square beside them, and list chooses between them. When there is no picture to show, a plate of
 * the same size with the shelf's first letter takes its place, so the card keeps its shape.
 */
import { StyleSheet, View } from "react-native";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";
import { countOf } from "../../words/count-of";
import type { ShelfCard } from "../library/shelf-cards";
import { moreOptions } from "../look/more-options";
import { shelfChrome } from "../look/shelf-marks";

interface ShelfFolderCardProps {
  card: ShelfCard;
  /** Lies across the whole page, its picture beside the words. */
  list?: boolean;
  onPress: () => void;
  onLongPress?: () => void;
}

/** A shelf as a folder with its newest picture. */
export function ShelfFolderCard(props: ShelfFolderCardProps) {
  const { card, list = false, onPress, onLongPress } = props;
  const { category, count, fresh, cover, coverFindId } = card;
  // Mark and accent follow from the shelf's name alone.
  const { mark, accent } = shelfChrome(category);
  const saves = countOf(count, "save");
  // Destructuring a string takes a whole code point, so a name that begins with an emoji isn't cut
  // in half as category[0] would do. An empty name gives "".
  const [letter = ""] = category;
  const lines = useLines();
  // The part about new saves needs fresh > 0: a bare fresh && would print a 0 into the caption.
  // With fresh at 3, " • 3 new" follows the count.
  return (
    <CalmButton
      {...moreOptions(onLongPress)}
      pressScale={0.98}
      aria-label={`${category}, ${saves}`}
      onPress={onPress}
      style={[styles.card, list && styles.listed]}
    >
      <ResourceThumb
        findId={coverFindId}
        remoteUrl={cover}
        style={[styles.picture, list ? styles.square : styles.wide]}
        fallback={
          <View style={[styles.picture, styles.plate, list ? styles.square : styles.wide]}>
            <Text style={styles.letter}>{letter}</Text>
          </View>
        }
      />
      <View style={styles.words}>
        <View style={styles.heading}>
          <Text numberOfLines={lines(1)} style={styles.name}>
            {category}
          </Text>
          <Text style={[styles.mark, { color: accent }]}>{mark}</Text>
        </View>
        <Text style={glowText.caption}>
          {saves}
          {fresh > 0 && (
            <>
              {" • "}
              <Text style={styles.fresh}>{`${fresh} new`}</Text>
            </>
          )}
        </Text>
      </View>
    </CalmButton>
  );
}

/**
 * The card drops its padding and hides what overflows, so the picture reaches the edges and is
 * clipped there. At 4 / 3 a picture 160 wide is 120 high.
 */
const styles = StyleSheet.create({
  // As high as the card beside it.
  card: { ...glowLook.card, flexGrow: 1, gap: 0, padding: 0, overflow: "hidden" },
  listed: { flexDirection: "row", alignItems: "center" },
  picture: { backgroundColor: homeOnGlow.chip },
  wide: { width: "100%", aspectRatio: 4 / 3 },
  square: { width: 96, height: 96 },
  plate: { alignItems: "center", justifyContent: "center" },
  letter: { ...glowText.headline, color: homeOnGlow.muted },
  words: { flexShrink: 1, gap: 2, padding: 12 },
  heading: { ...glowLook.row, gap: 6 },
  name: { ...glowText.label, flexShrink: 1, fontSize: 15, lineHeight: 20 },
  mark: { fontSize: 14, lineHeight: 20 },
  fresh: { ...glowText.caption, color: homeLook.emerald },
});
