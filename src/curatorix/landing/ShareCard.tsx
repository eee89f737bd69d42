/*
 * Draws the card of a shared item from a ready-made preview: where it came from, its picture,
 * title, state, summary and tags. The preview's analyzing flag runs through all of it, lighting
 * the dots, laying the shimmer over the picture and changing what stands in for a missing one.
 * Nothing is loaded or decided here apart from the picture, which ResourceThumb gets from a find
 * id and an address.
 */
import { Image, StyleSheet, View } from "react-native";
import savedShare from "../../assets/saves/saved-share.jpg";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { disc } from "../../ui/look/disc";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { PulseDot } from "../../ui/PulseDot";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { landingLook } from "./landing-look";
import { ReadingShimmer } from "./ReadingShimmer";
import type { SharePreview } from "./share-preview";

const LINK =
  "M10 14a4 4 0 0 0 5.7 0l3.5-3.5a4 4 0 0 0-5.7-5.7L12 6.3M14 10a4 4 0 0 0-5.7 0l-3.5 3.5a4 4 0 0 0 5.7 5.7l1.5-1.5";

interface ShareCardProps {
  preview: SharePreview;
  /** The find whose picture the server may have. */
  mediaFindId: string;
}

/** What was shared, and how far the server is with reading it. */
export function ShareCard({ preview, mediaFindId }: ShareCardProps) {
  // LONG_WORD is declared further down. That works because the component first runs after the
  // whole module has been evaluated; reading it at the top level here would throw.
  const beginning = useBeginning(LONG_WORD);
  const { hostLine, when, title, summary, tags, statusLabel, analyzing } = preview;
  // The state has three looks: with a dot while analyzing, plain once indexed, and muted when it
  // is neither. The summary gets curly quotes here, so one quote mark at each end is taken off
  // first; otherwise a summary that arrives as "Soft cake" would stand in two pairs. Quotes inside
  // it stay.
  return (
    <View style={landingLook.card}>
      <View style={styles.source}>
        <View style={styles.disc}>
          <LineIcon path={LINK} size={14} color={homeOnGlow.ink} />
        </View>
        <Text numberOfLines={1} style={styles.host}>
          {hostLine}
        </Text>
        <Text style={landingLook.capitals}>{when}</Text>
      </View>
      <Picture preview={preview} findId={mediaFindId} />
      <View style={styles.titleRow}>
        <Text numberOfLines={2} style={[beginning, glowText.title]}>
          {title}
        </Text>
        <View style={landingLook.tag}>
          {analyzing && <PulseDot color={homeLook.coral} active />}
          <Text style={[landingLook.tagText, !preview.indexed && !analyzing && styles.muted]}>
            {statusLabel}
          </Text>
        </View>
      </View>
      {summary !== "" && (
        <Text numberOfLines={4} style={styles.summary}>
          “{summary.replace(/^["“]|["”]$/g, "")}”
        </Text>
      )}
      {tags.length > 0 && <Tags tags={tags} />}
    </View>
  );
}

/**
 * Shows the picture with its marks on top. Without a picture the fallback depends on the reading:
 * a "Reading…" plate while it goes on, the bundled image once it is over.
 */
function Picture({ preview, findId }: { preview: SharePreview; findId: string }) {
  const { imageUrl, mediaLabel, analyzing } = preview;
  // The order of the children is the order of the layers: the shimmer lies over the picture or its
  // fallback, and the media tag and bookmark lie over the shimmer.
  return (
    <View style={styles.picture}>
      <ResourceThumb
        findId={findId}
        remoteUrl={imageUrl}
        style={styles.fill}
        fallback={
          analyzing ? (
            <View style={[styles.fill, styles.reading]}>
              <PulseDot color={homeLook.coral} active />
              <Text style={glowText.caption}>Reading…</Text>
            </View>
          ) : (
            <Image source={savedShare} resizeMode="cover" style={styles.fill} />
          )
        }
      />
      {analyzing && <ReadingShimmer />}
      {mediaLabel !== "" && (
        <View style={[landingLook.tag, styles.media]}>
          <Text style={styles.play}>▶</Text>
          <Text style={landingLook.tagText}>{mediaLabel}</Text>
        </View>
      )}
      <View style={[styles.disc, styles.bookmark]}>
        <LineIcon path={icons.bookmark} size={14} color={homeOnGlow.ink} />
      </View>
    </View>
  );
}

/**
 * The tags themselves serve as keys, so they have to differ from each other. The last one is
 * muted: of three it is the third, and a lone tag is muted too.
 */
const Tags = ({ tags }: { tags: string[] }) => (
  <View style={glowLook.wrap}>
    {tags.map((tag, at) => (
      <View key={tag} style={landingLook.tag}>
        <Text
          numberOfLines={1}
          style={[landingLook.tagText, at === tags.length - 1 && styles.muted]}
        >
          {tag}
        </Text>
      </View>
    ))}
    <View accessible aria-label="Add tag" style={styles.add}>
      <Text style={landingLook.tagText}>+</Text>
    </View>
  </View>
);

/** The least room for a title. With less beside it, the state goes below. */
const LONG_WORD = 160;

/**
 * The frame fixes the height at 144, and the picture and both fallbacks fill it, so the card
 * doesn't jump when one replaces another. Its hidden overflow also clips the shimmer, which starts
 * and ends outside. The marks use start and end, so they change sides in right-to-left languages.
 */
const styles = StyleSheet.create({
  source: {
    ...glowLook.row,
    paddingBottom: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: homeOnGlow.chipLine,
  },
  disc: { ...disc(28), backgroundColor: homeOnGlow.chip },
  host: { ...glowText.caption, flex: 1, minWidth: 0, color: homeOnGlow.ink },
  picture: {
    height: 144,
    borderRadius: 16,
    overflow: "hidden",
    backgroundColor: homeOnGlow.chip,
  },
  fill: { width: "100%", height: "100%" },
  reading: { ...glowLook.row, justifyContent: "center" },
  media: { position: "absolute", start: 10, bottom: 10 },
  play: { fontSize: 9, lineHeight: 14, color: homeLook.coral },
  bookmark: { position: "absolute", top: 10, end: 10 },
  titleRow: { ...glowLook.wrap, alignItems: "flex-start", justifyContent: "space-between" },
  muted: { color: homeOnGlow.muted },
  summary: { ...glowText.lede, ...italicFace() },
  add: { ...disc(26), borderWidth: 1, borderStyle: "dashed", borderColor: homeOnGlow.muted },
});
