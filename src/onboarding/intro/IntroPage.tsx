import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { homeDisplayFace, homeUiFace } from "../../ui/look/home-look";
import { homeGlowCardShadow } from "../../ui/look/shadows";
import { Text } from "../../ui/text";
import { usePageAnnounced } from "../../ui/use-announced";
import { FeatureIntroMedia } from "./FeatureIntroMedia";
import type { IntroEntry } from "./feature-intro";
import type { MediaMotion } from "./media-motion";
import { useSize } from "./use-size";

interface IntroPageProps extends MediaMotion {
  entry: IntroEntry;
  width: number;
}

/** A feature in a moving picture and three lines. */
export function IntroPage({ entry, width, ...motion }: IntroPageProps) {
  usePageAnnounced(motion.active ? entry.title : "");
  const { fontScale } = useWindowDimensions();
  const [{ height }, measure] = useSize();
  const isSliver = height > 0 && height < LEAST_HEIGHT;
  return (
    <View style={[styles.page, { width }]}>
      <View style={[styles.card, isSliver && styles.unseen]} onLayout={measure}>
        <View style={styles.media}>
          <FeatureIntroMedia id={entry.id} {...motion} />
        </View>
      </View>
      {/* As high on every page, so that the cards are too, unless large letters need more. */}
      <ScrollView
        style={[styles.copy, { minHeight: COPY_HEIGHT * fontScale }]}
        contentContainerStyle={styles.lines}
        alwaysBounceVertical={false}
        nestedScrollEnabled
      >
        <View style={styles.plate}>
          <Text style={styles.kicker}>{entry.kicker}</Text>
          <Text role="heading" style={styles.title}>
            {entry.title}
          </Text>
          <Text style={styles.body}>{entry.body}</Text>
        </View>
      </ScrollView>
    </View>
  );
}

const CARD_RADIUS = 28;
const COPY_HEIGHT = 176;
/** Of a picture that still shows something. */
const LEAST_HEIGHT = 80;

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16 },
  card: { flex: 1, borderRadius: CARD_RADIUS, ...homeGlowCardShadow },
  unseen: { opacity: 0 },
  media: {
    flex: 1,
    overflow: "hidden",
    borderRadius: CARD_RADIUS,
    backgroundColor: homeOnGlow.plate,
  },
  copy: { flexGrow: 0 },
  lines: { paddingTop: 12 },
  plate: { ...glowLook.plate, alignSelf: "stretch" },
  kicker: { ...homeUiFace(), fontSize: 14, lineHeight: 18, color: homeOnGlow.ink },
  title: {
    ...homeDisplayFace(),
    marginTop: 4,
    fontSize: 24,
    lineHeight: 30,
    letterSpacing: -0.4,
    color: homeOnGlow.ink,
  },
  body: { marginTop: 6, fontSize: 16, lineHeight: 22, color: homeOnGlow.ink },
});
