import { useSyncExternalStore } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { isAppActive, onAppActive } from "../../platform/app-life/app-state";
import { useReduceMotion } from "../reduce-motion";
import { useSideBar } from "../use-side-bar";
import { EdgeScrim } from "./EdgeScrim";
import { ProgressBar } from "./ProgressBar";
import { SlideMedia } from "./SlideMedia";
import { actionsHeight, StoryActions } from "./StoryActions";
import { StoryDisc } from "./StoryDisc";
import { type BannerFrame, StoryFrame } from "./StoryFrame";
import { type Story, type StorySlide, slideCover, slideSeconds } from "./story";
import { TapZones } from "./TapZones";
import { TutorialTextOverlay } from "./TutorialTextOverlay";
import { useShowing } from "./use-showing";

export interface FullScreenTutorialProps {
  story: Story;
  visible?: boolean;
  /** The banner that the story grows out of. */
  frame?: BannerFrame | null;
  /** "inline" lies over the parent view, "modal" is a window of its own. */
  presentation?: "modal" | "inline";
  /** Whether the controls keep clear of the phone's bars. */
  includeInsets?: boolean;
  /** Videos repeat, and no slide gives way by itself. */
  loop?: boolean;
  /** The words of a second, quieter button. */
  quietLabel?: string;
  onQuiet?: () => void;
  /** Hears the target of the story's action. */
  onAction?: (target: string) => void;
  /** The user wants to leave; the owner hides the story. */
  onClose?: () => void;
}

/** Plays a story over everything else. */
export function FullScreenTutorial(props: FullScreenTutorialProps) {
  const { story, visible = true, frame = null, presentation = "modal", onClose } = props;
  const showing = useShowing(story, visible, onClose);
  const slide = story.slides[showing.index];
  if (!slide) return null;
  return (
    <StoryFrame
      open={visible}
      title={story.bannerTitle}
      inline={presentation === "inline"}
      frame={frame}
      cover={slideCover(slide)}
      onClose={onClose}
    >
      <StatusBar barStyle="light-content" />
      <Stage {...props} showing={showing} slide={slide} />
    </StoryFrame>
  );
}

interface StageProps extends FullScreenTutorialProps {
  showing: ReturnType<typeof useShowing>;
  slide: StorySlide;
}

/** The slide and what stands on it, in the safe area of the story's own window. */
function Stage({
  story,
  showing,
  slide,
  includeInsets = true,
  loop = false,
  quietLabel,
  onQuiet,
  onAction,
  onClose,
}: StageProps) {
  const { turn, stopped, progress, go, stopClip } = showing;
  const inFront = useSyncExternalStore(onAppActive, isAppActive);
  const reduceMotion = useReduceMotion();
  const insets = useSafeAreaInsets();
  const side = useSideBar();
  const top = includeInsets ? Math.max(insets.top, StatusBar.currentHeight ?? 0) : 12;
  const bottom = includeInsets ? Math.max(insets.bottom, 12) : 12;
  const foot = bottom + actionsHeight(quietLabel);
  const isVideo = slide.media.type === "video";
  return (
    <>
      <SlideMedia
        key={turn}
        slide={slide}
        seconds={slideSeconds(story, slide)}
        paused={stopped || !inFront}
        loop={loop}
        progress={progress}
        onEnd={() => go(1)}
      />
      <EdgeScrim edge={slide.placement ?? "top"} />
      <View style={[styles.free, { left: side, right: side }]}>
        <TutorialTextOverlay slide={slide} top={top + 56} bottom={foot + 8} />
        <TapZones bottom={foot} stopped={stopped} onStep={go} onStop={stopClip} />
        <View style={[styles.chrome, { paddingTop: top + 8 }]}>
          <ProgressBar
            slides={story.slides}
            index={showing.index}
            progress={reduceMotion && !isVideo ? null : progress}
          />
          <StoryDisc
            icon="cross"
            label="Close"
            tone="quiet"
            size={36}
            hitSlop={10}
            onPress={() => onClose?.()}
          />
        </View>
        <StoryActions
          label={story.action.label}
          onPress={() => onAction?.(story.action.target)}
          quietLabel={quietLabel}
          onQuiet={() => onQuiet?.()}
          bottom={bottom}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  free: { position: "absolute", top: 0, bottom: 0 },
  chrome: {
    position: "absolute",
    top: 0,
    left: 16,
    right: 16,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    pointerEvents: "box-none",
  },
});
