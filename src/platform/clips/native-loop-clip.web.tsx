import { coversParent } from "./covers-parent";
import type { LoopClipProps } from "./native-loop-clip.types";

export function NativeLoopClip({ uri }: LoopClipProps) {
  return (
    <video
      src={uri}
      autoPlay
      muted
      loop
      playsInline
      style={{ ...coversParent, background: "transparent", pointerEvents: "none" }}
    />
  );
}
