import type { ImageSourcePropType } from "react-native";
import { stitchPortraits } from "../assets/portraits/stitch-portraits";

/** The face of someone without a photo. It goes by their id, so that they have it on every screen. */
export function portraitOf(id: string): ImageSourcePropType {
  let hash = 0;
  for (let at = 0; at < id.length; at++) hash = (hash * 31 + id.charCodeAt(at)) >>> 0;
  return stitchPortraits[hash % stitchPortraits.length];
}
