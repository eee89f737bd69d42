import { meanOf } from "./geometry";
import { ANKLES, HIPS, KNEES, type PosePoints, SHOULDERS } from "./landmarks";

/** Mean heights of the pairs in the picture (y, downwards); null when neither point is seen. */
interface BodyHeights {
  shoulders: number | null;
  hips: number | null;
  knees: number | null;
  ankles: number | null;
}

/**
 * A shorter body, from ankles to shoulders, is too small to tell how far its hips have sunk. At the
 * bottom of a squat it has half its height, and it must still count where the gauge calls it near.
 */
const LEAST_HEIGHT = 0.1;
const HIP_MARGIN = 0.02;
const SAME_STAND = 0.08;

export function bodyHeights(points: PosePoints): BodyHeights {
  return {
    shoulders: meanOf(points, SHOULDERS, "y"),
    hips: meanOf(points, HIPS, "y"),
    knees: meanOf(points, KNEES, "y"),
    ankles: meanOf(points, ANKLES, "y"),
  };
}

/**
 * Follows the hips of a standing person. Sinking hips count for next to nothing, or the height would
 * go down with a slow squat. A sudden jump counts for little, too: it is a misread frame, unless it
 * stays because the person has stepped back or the phone was moved.
 */
export function learnStandHip(known: number | null, heights: BodyHeights): number | null {
  const { shoulders, hips, ankles } = heights;
  if (shoulders === null || hips === null || ankles === null) return known;
  if (hips <= shoulders + HIP_MARGIN || hips >= ankles - HIP_MARGIN) return known;
  if (known === null) return hips;
  const sunk = hips - known;
  if (Math.abs(sunk) >= SAME_STAND) return known + sunk * 0.05;
  return known + sunk * (sunk > 0 ? 0.02 : 0.3);
}

/**
 * How far the hips have sunk since the stand, as a share of the height from ankles to shoulders;
 * null when it cannot be told.
 */
export function hipDrop(standHip: number | null, heights: BodyHeights): number | null {
  const { shoulders, hips, ankles } = heights;
  if (standHip === null || shoulders === null || hips === null || ankles === null) return null;
  const height = Math.abs(ankles - shoulders);
  return height < LEAST_HEIGHT ? null : (hips - standHip) / height;
}
