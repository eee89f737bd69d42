/*
 * Draws one saved thing as a card: thumbnail, title with a tag, subtitle and a sign at the end.
 * The row's kind picks its colours and icons from one table, which the card and its thumbnail both
 * read. Whether the card can be pressed depends only on `onPress` being given, and the content is
 * the same either way.
 */
import { Image, StyleSheet, View } from "react-native";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { CORAL_TINT } from "./coral-tint";
import type { SavedRow } from "./saved-row";

interface SavedRowViewProps {
  row: SavedRow;
  /** Without one the row only stands there. */
  onPress?: () => void;
}

/** Something saved, or an example of it. */
export function SavedRowView({ row, onPress }: SavedRowViewProps) {
  const { title, tag, kind, subtitle } = row;
  // The tag of a place keeps the quiet look from the styles. Other kinds get strong ink on their
  // tint; for audio that tint is the same chip colour as before, so only the ink differs.
  const { tint, sign } = LOOKS[kind];
  const beginning = useBeginning(100);
  const content = (
    <>
      <Thumb row={row} />
      <View style={styles.words}>
        <View style={styles.names}>
          <Text numberOfLines={2} style={[beginning, styles.title]}>
            {title}
          </Text>
          <Text
            numberOfLines={1}
            style={[styles.tag, kind !== "places" && [styles.strong, { backgroundColor: tint }]]}
          >
            {tag}
          </Text>
        </View>
        <Text numberOfLines={1} style={glowText.caption}>
          {subtitle}
        </Text>
      </View>
      <LineIcon path={sign} size={20} color={homeOnGlow.muted} />
    </>
  );
  // Without a handler this is a plain view, so it isn't announced as a button and doesn't react to
  // a press.
  if (!onPress) return <View style={styles.card}>{content}</View>;
  return (
    <CalmButton aria-label={title} pressScale={0.98} onPress={onPress} style={styles.card}>
      {content}
    </CalmButton>
  );
}

/**
 * A picture that comes with the row wins, and the find's id and remote URL aren't used then.
 * Otherwise `ResourceThumb` gets both, along with a tinted tile as its fallback.
 */
function Thumb({ row: { kind, picture, findId, remoteUrl } }: { row: SavedRow }) {
  if (picture) return <Image source={picture} style={styles.thumb} />;
  const { tint, icon, ink } = LOOKS[kind];
  return (
    <ResourceThumb
      findId={findId}
      remoteUrl={remoteUrl}
      style={styles.thumb}
      fallback={
        <View style={[styles.thumb, styles.tile, { backgroundColor: tint }]}>
          {icon && <LineIcon path={icon} size={22} color={ink} />}
        </View>
      }
    />
  );
}

/**
 * `tint` is used twice: behind the icon in the tile, and behind the tag for every kind but places.
 */
interface Look {
  tint: string;
  /** In place of a picture. */
  icon?: string;
  ink: string;
  /** At the end of the row. */
  sign: string;
}

/**
 * The `Record` type makes the compiler ask for a look when a kind is added. Places have no icon,
 * so their fallback is an empty tile.
 */
const LOOKS: Record<SavedRow["kind"], Look> = {
  places: { tint: homeOnGlow.plate, ink: homeOnGlow.muted, sign: icons.arrow },
  audio: { tint: homeOnGlow.chip, icon: icons.wave, ink: homeOnGlow.ink, sign: icons.play },
  draft: { tint: CORAL_TINT, icon: icons.quote, ink: homeLook.coral, sign: icons.page },
};

/**
 * `overflow: "hidden"` on the tag clips its background to the rounded corners. `minWidth: 0` lets
 * the words shrink between the thumbnail and the sign.
 */
const styles = StyleSheet.create({
  card: { ...glowLook.card, flexDirection: "row", alignItems: "center", gap: 12, padding: 12 },
  thumb: { width: 48, height: 48, borderRadius: 12 },
  tile: { alignItems: "center", justifyContent: "center" },
  words: { flex: 1, minWidth: 0, gap: 4 },
  // In large text the tag goes below the title.
  names: { ...glowLook.wrap, rowGap: 4 },
  title: { ...glowText.label, fontSize: 15, lineHeight: 20 },
  tag: {
    ...glowText.caption,
    ...glowText.capitals,
    maxWidth: 112,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: homeOnGlow.chip,
    overflow: "hidden",
    fontSize: 11,
  },
  strong: { color: homeOnGlow.ink },
});
