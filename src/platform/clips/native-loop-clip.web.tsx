import type { LoopClipProps } from "./native-loop-clip.types";

export function NativeLoopClip({ uri }: LoopClipProps) {
  return (
    <video
      src={uri}
      autoPlay
      muted
      loop
      playsInline
      style={{
        position: "absolute",
        inset: 0,
        width: "100%",
        height: "100%",
        objectFit: "cover",
        background: "transparent",
        pointerEvents: "none",
      }}
    />
  );
}
