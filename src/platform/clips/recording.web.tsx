import { useEffect, useRef } from "react";
import { onAppActive } from "../app-life/app-state";
import { coversParent } from "./covers-parent";
import type { RecordingProps } from "./recording.types";

export function Recording({ uri, onLoad, onProgress, onError }: RecordingProps) {
  const player = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    let wasPlaying = false;
    return onAppActive((isActive) => {
      const video = player.current;
      if (!video) return;
      if (!isActive) {
        wasPlaying = !video.paused;
        video.pause();
      } else if (wasPlaying) video.play().catch(() => {});
    });
  }, []);

  return (
    // biome-ignore lint/a11y/useMediaCaption: what is said in the zone's chat shows over it
    <video
      ref={player}
      src={uri}
      autoPlay
      controls
      playsInline
      onLoadedMetadata={(event) => onLoad?.({ duration: event.currentTarget.duration })}
      onTimeUpdate={(event) => onProgress?.({ currentTime: event.currentTarget.currentTime })}
      onError={onError}
      style={{ ...coversParent, objectFit: "contain", background: "#000000" }}
    />
  );
}
