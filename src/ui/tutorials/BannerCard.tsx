import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../glow/glow";
import { homeUiFace } from "../look/home-look";
import { Text } from "../text";
import { BannerFace } from "./BannerFace";
import { BannerPages } from "./BannerPages";
import { EdgeScrim } from "./EdgeScrim";
import { StoryDisc } from "./StoryDisc";
import { StoryPill } from "./StoryPill";
import type { Story } from "./story";

interface BannerCardProps {
  story: Story;
  /** The width is 0 until it has been measured. */
  size: { width: number; height: number };
  playing: boolean;
  onGotIt: () => void;
  onFullScreen: () => void;
}

/** Makes its small buttons as large under the finger as others. */
const SLOP = 6;

/** A banner as it lies unfolded. */
export function BannerCard({ story, size, playing, onGotIt, onFullScreen }: BannerCardProps) {
  const { bannerTitle, slides } = story;
  const [page, setPage] = useState(0);
  const [muted, setMuted] = useState(true);

  const pages = slides.map(({ id, media }, at) => ({
    id,
    face: <BannerFace media={media} playing={playing && at === page} sound={!muted} />,
  }));
  const several = pages.length > 1;
  return (
    <>
      {several && size.width > 0 ? (
        <BannerPages
          label={`${bannerTitle}. Swipe for more`}
          size={size}
          pages={pages}
          onPage={setPage}
        />
      ) : (
        pages[page].face
      )}
      <EdgeScrim edge="banner" />
      <Text numberOfLines={2} style={[styles.title, { bottom: several ? 28 : 16 }]}>
        {bannerTitle}
      </Text>
      {several && (
        <View style={styles.dots}>
          {slides.map(({ id }, at) => (
            <View key={id} style={[styles.dot, at === page && styles.currentDot]} />
          ))}
        </View>
      )}
      <StoryPill
        label="Got it"
        tone="light"
        hitSlop={SLOP}
        onPress={onGotIt}
        style={styles.gotIt}
        labelStyle={styles.gotItLabel}
      />
      <View style={styles.tools}>
        {slides[page].media.type === "video" && (
          <StoryDisc
            icon={muted ? "soundOff" : "soundOn"}
            label={muted ? "Unmute" : "Mute"}
            tone="light"
            size={32}
            hitSlop={SLOP}
            onPress={() => setMuted(!muted)}
          />
        )}
        <StoryDisc
          icon="corners"
          label={`${bannerTitle}. Full screen`}
          tone="light"
          size={32}
          hitSlop={SLOP}
          onPress={onFullScreen}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    ...homeUiFace("600"),
    position: "absolute",
    left: 16,
    right: 16,
    fontSize: 20,
    lineHeight: 24,
    color: homeOnGlow.ink,
    pointerEvents: "none",
  },
  dots: {
    position: "absolute",
    bottom: 12,
    left: 0,
    right: 0,
    flexDirection: "row",
    justifyContent: "center",
    gap: 4,
    pointerEvents: "none",
  },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: "rgba(247, 242, 234, 0.4)" },
  currentDot: { width: 12, backgroundColor: homeOnGlow.ink },
  gotIt: { position: "absolute", top: 12, left: 12, height: 32, paddingHorizontal: 12 },
  gotItLabel: { fontSize: 12, lineHeight: 16 },
  tools: { position: "absolute", top: 12, right: 12, flexDirection: "row", gap: 8 },
});
