import { coversParent } from "../clips/covers-parent";
import type { LiveVideoViewProps } from "./live-video-view.types";

export function LiveVideoView({ track, mirror }: LiveVideoViewProps) {
  return (
    <video
      key={track.id}
      ref={(video) => {
        // The same one again would start it anew.
        if (video && video.srcObject !== track.stream) video.srcObject = track.stream;
      }}
      autoPlay
      muted
      playsInline
      style={{ ...coversParent, transform: mirror ? "scaleX(-1)" : undefined }}
    />
  );
}
