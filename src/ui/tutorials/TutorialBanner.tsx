import { useEffect, useLayoutEffect, useRef, useState } from "react";
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { isRightToLeft } from "../../platform/drawing/layout-direction";
import { homeGlowCardShadow, homeSoftShadow } from "../look/shadows";
import { useReduceMotion } from "../reduce-motion";
import { BannerCard } from "./BannerCard";
import { StoryDisc } from "./StoryDisc";
import type { BannerFrame } from "./StoryFrame";
import type { Story } from "./story";
import { bannerSeen, bannerSeenCached, rememberBannerSeen } from "./tutorial-memory";
import { useMorph } from "./use-morph";

interface TutorialBannerProps {
  story: Story;
  /** Asks for the story in full; hears where the banner lies. */
  onPress: (frame: BannerFrame) => void;
  height?: number;
  /** Whether the current page's video may play. */
  playing?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Hears whether it is folded, from the start. */
  onFold?: (isFolded: boolean) => void;
}

/** The diameter of a folded banner. */
const MARK = 44;
/** The height of its title's two lines, which grow towards the buttons above them. */
const TITLE = 48;

/** A card that offers a story. "Got it" folds it into a small mark, in later runs of the app too. */
export function TutorialBanner(props: TutorialBannerProps) {
  const { id } = props.story;
  const seen = useBannerSeen(id);
  // A banner never gets narrower, so that a turned phone needs another one.
  const { width } = useWindowDimensions();
  return seen === null ? null : <Banner key={`${id} ${width}`} startFolded={seen} {...props} />;
}

/** Null until the memory has answered. */
function useBannerSeen(id: string): boolean | null {
  const [, setAnswered] = useState(false);
  const seen = bannerSeenCached(id);
  useEffect(() => {
    if (seen === null) bannerSeen(id).then(() => setAnswered(true));
  }, [seen, id]);
  return seen;
}

function Banner({
  story,
  onPress,
  height: usualHeight = 188,
  playing = false,
  style,
  onFold,
  startFolded,
}: TutorialBannerProps & { startFolded: boolean }) {
  const [open, setOpen] = useState(!startFolded);
  const { fontScale } = useWindowDimensions();
  const height = usualHeight + TITLE * Math.max(0, fontScale - 1);
  const reduceMotion = useReduceMotion();
  const { phase, value } = useMorph(open, reduceMotion);
  const [width, setWidth] = useState(0);
  const face = useRef<View>(null);

  // A parent that hugs the folded mark must not become the width to which it unfolds.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setWidth((widest) => Math.max(widest, layout.width, MARK));
  const collapse = () => {
    rememberBannerSeen(story.id);
    setOpen(false);
  };
  const openStory = () =>
    face.current?.measureInWindow((x, y, width, height) => onPress({ x, y, width, height }));

  const shapes = foldShapes(value, open, width, height);
  const unfolded = phase === "open";
  const folded = phase === "closed";
  useLayoutEffect(() => onFold?.(folded), [folded, onFold]);
  return (
    <View style={style} onLayout={measure}>
      <Animated.View style={[styles.shell, shapes.shell]}>
        {!folded && (
          <View ref={face} style={styles.face} aria-hidden={!unfolded}>
            <Animated.View style={[shapes.card, touchable(unfolded)]}>
              <BannerCard
                story={story}
                size={{ width, height }}
                playing={playing && unfolded && !reduceMotion}
                onGotIt={collapse}
                onFullScreen={openStory}
              />
            </Animated.View>
          </View>
        )}
        {!unfolded && (
          <Animated.View
            style={[styles.mark, shapes.mark, touchable(folded)]}
            aria-hidden={!folded}
          >
            <StoryDisc
              icon="question"
              label={`${story.bannerTitle}. Show`}
              tone="light"
              size={MARK}
              pressScale={0.96}
              onPress={() => setOpen(true)}
              style={homeSoftShadow}
            />
          </Animated.View>
        )}
      </Animated.View>
    </View>
  );
}

const touchable = (on: boolean) => ({ pointerEvents: on ? ("auto" as const) : ("none" as const) });

/** The card shrinks into the corner where reading begins, and the mark takes its place at the very end. */
function foldShapes(value: Animated.Value, open: boolean, width: number, height: number) {
  const run = (folded: number, unfolded: number) =>
    value.interpolate({ inputRange: [0, 1], outputRange: [folded, unfolded] });
  const late = (folded: number, unfolded: number) =>
    value.interpolate({ inputRange: [0, 0.18, 1], outputRange: [folded, unfolded, unfolded] });
  // Before the width has been measured nothing moves, and the card is as wide as it may be.
  const whole = "100%" as const;
  return {
    shell: { width: width ? run(MARK, width) : open ? whole : MARK, height: run(MARK, height) },
    card: {
      width: width || whole,
      height,
      opacity: late(0, 1),
      transformOrigin: isRightToLeft() ? "top right" : "top left",
      transform: [{ scaleX: run(width ? MARK / width : 1, 1) }, { scaleY: run(MARK / height, 1) }],
    },
    mark: { opacity: late(1, 0) },
  };
}

const styles = StyleSheet.create({
  shell: {
    alignSelf: "flex-start",
    borderRadius: 22,
    backgroundColor: "#000000",
    ...homeGlowCardShadow,
  },
  face: { ...StyleSheet.absoluteFill, overflow: "hidden", borderRadius: 22 },
  mark: { position: "absolute", top: 0, left: 0 },
});
