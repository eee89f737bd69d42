import { finite } from "../numbers";
import { percentile } from "../sample-window";

/** One eye in one frame. */
export interface Eye {
  /** The detector's own blink score. */
  score: number;
  /** Its height as a share of its width, and in pixels. */
  ear: number;
  height: number;
}

/** How far an eye has closed since it was learned, by its blink score and by its shape. */
interface EyeClosing {
  rise: number;
  drop: number;
}

export function eyeOf(score: number, ear: number, width: number): Eye {
  const shape = finite(ear, 0);
  return { score: finite(score, 0), ear: shape, height: shape * width };
}

function earDrop(base: number, value: number): number {
  return base > 0.08 && value > 0 ? Math.max(0, (base - value) / base) : 0;
}

export function closing(eye: Eye, scores: number[], ears: number[], heights: number[]): EyeClosing {
  return {
    rise: eye.score - percentile(scores, 0.3),
    // An eye also looks flatter when the head turns back to the camera, but then it keeps its height.
    drop: Math.min(
      earDrop(percentile(ears, 0.7), eye.ear),
      earDrop(percentile(heights, 0.7), eye.height),
    ),
  };
}

export function closedBy(eye: EyeClosing, rise: number, drop: number): boolean {
  return eye.rise >= rise || eye.drop >= drop;
}
