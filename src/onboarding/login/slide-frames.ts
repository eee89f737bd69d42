import { Easing } from "react-native";
import type { LoopFrame } from "../../platform/clips/looping-view.types";

const STEPS = 20;
const ease = Easing.inOut(Easing.quad);

/** Where a fill stands after a share of its way, which leads from before its track to past it. */
export const slidePlace = (share: number, fill: number, track: number): number =>
  share * (fill + track) - fill;

/** The way of the fill, slow at both ends. */
export const slideFrames = (fill: number, track: number): LoopFrame[] =>
  Array.from({ length: STEPS + 1 }, (_, step) => {
    const at = step / STEPS;
    return { at, opacity: 1, x: slidePlace(ease(at), fill, track) };
  });
