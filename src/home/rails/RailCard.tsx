import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { Circle, Path, Svg, SvgXml } from "react-native-svg";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import { CalmButton } from "../../ui/CalmButton";
import { homeGlowCardFace, homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useCardWidth } from "../../ui/use-card-width";
import { useLines } from "../../ui/use-lines";

export interface RailItem {
  /** Unique within the rail. */
  id: string;
  label: string;
  line: string;
  tag: string;
  /** A picture of the app's own. */
  image?: ImageSourcePropType;
  /** The address of a picture that stands before the app's own, if it can be had. */
  imageUrl?: string;
  /** A drawing as SVG text, where there is no picture. */
  coverXml?: string;
  /** What a screen reader says in place of the label and the tag. */
  accessibilityLabel?: string;
  /** Without it the card leads nowhere. */
  onPress?: () => void;
}

export function RailCard({ label, line, tag, accessibilityLabel, onPress, ...cover }: RailItem) {
  const lines = useLines();
  const width = useCardWidth(150);
  return (
    <CalmButton
      aria-label={accessibilityLabel ?? `${label}, ${tag}`}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.card, { width }, !onPress && styles.resting]}
    >
      <View style={styles.cover}>
        <Cover {...cover} />
        <Notch />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={lines(2)} style={glowText.label}>
          {label}
        </Text>
        <Text numberOfLines={lines(2)} style={styles.line}>
          {line}
        </Text>
        <Text numberOfLines={1} style={styles.tag}>
          {tag}
        </Text>
      </View>
    </CalmButton>
  );
}

function Cover({ image, imageUrl, coverXml }: Pick<RailItem, "image" | "imageUrl" | "coverXml">) {
  const picture = image ? (
    <Image source={image} resizeMode="cover" style={styles.picture} />
  ) : undefined;
  if (imageUrl) {
    return <ResourceThumb remoteUrl={imageUrl} fallback={picture} style={styles.picture} />;
  }
  return picture ?? (coverXml ? <SvgXml xml={coverXml} width={54} height={40} /> : null);
}

/** The cover's lower right corner curves away from an arrow, whichever side rows start at. */
const Notch = () => (
  <View style={styles.notch}>
    <Svg width={148} height={42} viewBox="-106 0 148 42">
      <Path
        d="M42 0A10 10 0 0 1 32 10H30A20 20 0 0 0 10 30V32A10 10 0 0 1 0 42H42Z"
        fill={homeGlowCardPlate}
      />
      <Circle cx={28} cy={28} r={12} fill={homeLook.coral} />
      <Path
        d="M24.5 31.5l7-7M25.5 24.5h6v6"
        fill="none"
        stroke={homeOnGlow.plate}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  card: { ...homeGlowCardFace, borderRadius: 12 },
  resting: { opacity: 0.5 },
  cover: {
    alignItems: "center",
    justifyContent: "center",
    height: 102,
    borderTopLeftRadius: 11,
    borderTopRightRadius: 11,
    overflow: "hidden",
    backgroundColor: "#241c30",
  },
  picture: { width: "100%", height: "100%" },
  notch: { position: "absolute", left: 0, right: 0, bottom: 0, pointerEvents: "none" },
  words: { flexGrow: 1, gap: 4, paddingHorizontal: 10, paddingTop: 8, paddingBottom: 12 },
  line: { ...glowText.caption, marginBottom: 4, fontSize: 13, lineHeight: 17 },
  tag: {
    ...glowText.caption,
    ...glowLook.badge,
    alignSelf: "flex-start",
    marginTop: "auto",
    paddingHorizontal: 8,
    paddingVertical: 3,
    overflow: "hidden",
    color: homeOnGlow.ink,
  },
});
