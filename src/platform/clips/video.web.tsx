import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from "react";
import { isAppActive, onAppActive } from "../app-life/app-state";
import { coversParent } from "./covers-parent";
import type { VideoProps } from "./video.types";

export function Video(props: VideoProps) {
  const { uri, poster, sound, repeat, onLoad, onProgress, onEnd, onError } = props;
  const player = useRef<HTMLVideoElement>(null);
  const inFront = useSyncExternalStore(onAppActive, isAppActive);
  const playing = inFront && !props.paused;

  const tellProgress = useEffectEvent(() => {
    if (player.current) onProgress?.({ currentTime: player.current.currentTime });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another clip has to be started too.
  useEffect(() => {
    if (!playing) return;
    const video = player.current;
    // A browser refuses to start a clip with sound before the first touch.
    video?.play().catch(() => {});
    const timer = setInterval(tellProgress, 80);
    return () => {
      clearInterval(timer);
      video?.pause();
    };
  }, [playing, uri]);

  return (
    <video
      ref={player}
      src={uri}
      poster={poster}
      muted={!sound}
      loop={repeat}
      playsInline
      onLoadedMetadata={(event) => onLoad?.({ duration: event.currentTarget.duration })}
      onEnded={onEnd}
      onError={onError}
      style={{ ...coversParent, background: "#000000" }}
    />
  );
}
