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
      style={{
        position: "absolute",
        inset: 0,
        width: "100%",
        height: "100%",
        objectFit: "cover",
        transform: mirror ? "scaleX(-1)" : undefined,
      }}
    />
  );
}
