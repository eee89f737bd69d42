import { meanOf } from "./geometry";
import { ANKLES, HIPS, type PosePoints, SHOULDERS } from "./landmarks";

/** Mean heights of the pairs in the picture (y, downwards); null when neither point is seen. */
interface BodyHeights {
  shoulders: number | null;
  hips: number | null;
  ankles: number | null;
}

/** The drop is never scaled by less, so that a far, crouching body does not count for much. */
const LEAST_HEIGHT = 0.2;
const HIP_MARGIN = 0.02;
const SAME_STAND = 0.08;
/** Someone walking up to the camera must not outrun the slow pull. */
const FARTHEST_BEHIND = 0.05;
const FAST = 0.3;
const SLOW = 0.05;

export function bodyHeights(points: PosePoints): BodyHeights {
  return {
    shoulders: meanOf(points, SHOULDERS, "y"),
    hips: meanOf(points, HIPS, "y"),
    ankles: meanOf(points, ANKLES, "y"),
  };
}

/**
 * Follows the hips of a standing person. They pull it up fast and down slowly, else the start of
 * each bend would drag it along, the more frames a phone takes the farther. A sudden jump counts
 * for little: it is a misread frame, unless it stays because the phone was moved.
 */
export function learnStandHip(known: number | null, heights: BodyHeights): number | null {
  const { shoulders, hips, ankles } = heights;
  if (shoulders === null || hips === null || ankles === null) return known;
  if (hips <= shoulders + HIP_MARGIN || hips >= ankles - HIP_MARGIN) return known;
  if (known === null) return hips;
  const near = Math.abs(hips - known) < SAME_STAND;
  const learned = known + (hips - known) * (near && hips < known ? FAST : SLOW);
  return near ? Math.max(learned, hips - FARTHEST_BEHIND) : learned;
}

/**
 * How far the hips have sunk, as a share of the height from ankles to shoulders; 0 before a stand
 * is known, null when the frame does not tell.
 */
export function hipDrop(standHip: number | null, heights: BodyHeights): number | null {
  const { shoulders, hips, ankles } = heights;
  if (standHip === null) return 0;
  if (shoulders === null || hips === null || ankles === null) return null;
  return (hips - standHip) / Math.max(Math.abs(ankles - shoulders), LEAST_HEIGHT);
}
