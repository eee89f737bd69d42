import { useRef } from "react";
import type { Store } from "../../platform/store";
import { useReduceMotion } from "../reduce-motion";
import { useMissing } from "../use-missing";
import { ClipVideo } from "./ClipVideo";
import { Still } from "./Still";
import { type StorySlide, slideCover } from "./story";
import { useSlideTimer } from "./use-slide-timer";

interface SlideMediaProps {
  slide: StorySlide;
  /** How long a picture stays, or a video that doesn't play. */
  seconds: number;
  paused: boolean;
  loop: boolean;
  /** The share of the slide that has played. */
  progress: Store<number>;
  onEnd: () => void;
}

/** The picture or video of one slide, which plays once unless it loops. */
export function SlideMedia({ slide, seconds, paused, loop, progress, onEnd }: SlideMediaProps) {
  const { media, sound } = slide;
  const { isMissing, miss } = useMissing();
  const duration = useRef(0);
  const reduceMotion = useReduceMotion();
  const tellEnd = () => {
    if (!loop) onEnd();
  };
  const plays = media.type === "video" && !isMissing(media.source.uri);
  useSlideTimer(!plays && !paused && !reduceMotion, seconds, progress, tellEnd);

  if (plays) {
    return (
      <ClipVideo
        source={media.source}
        poster={media.poster}
        paused={paused}
        sound={sound === true}
        repeat={loop}
        onLoad={(clip) => {
          duration.current = clip.duration;
        }}
        onProgress={({ currentTime }) => {
          if (duration.current > 0) progress.set(Math.min(1, currentTime / duration.current));
        }}
        onEnd={tellEnd}
        onError={() => {
          progress.set(0);
          miss(media.source.uri);
        }}
      />
    );
  }
  const cover = slideCover(slide);
  return cover ? <Still source={cover} /> : null;
}
