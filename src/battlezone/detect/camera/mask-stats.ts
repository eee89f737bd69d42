/** How much of the picture the body covers, and how much of each edge; all shares 0..1. */
export interface BodyMaskStats {
  /** Size of the mask in cells. */
  width: number;
  height: number;
  coverage: number;
  edgeTop: number;
  edgeRight: number;
  edgeBottom: number;
  edgeLeft: number;
}

const BODY = 0.5;
const EDGE_SHARE = 0.02;

/** Statistics of a body mask given row by row, each cell from 0 (background) to 1 (body). */
export function maskStats(mask: ArrayLike<number>, width: number, height: number): BodyMaskStats {
  const band = Math.max(1, Math.round(Math.min(width, height) * EDGE_SHARE));
  const whole = width >= 1 && height >= 1 && mask.length >= width * height;
  const share = (left: number, top: number, right: number, bottom: number) => {
    if (!whole) return 0;
    let body = 0;
    for (let y = top; y < bottom; y++) {
      for (let x = left; x < right; x++) if (mask[y * width + x] >= BODY) body += 1;
    }
    return body / ((right - left) * (bottom - top));
  };
  return {
    width,
    height,
    coverage: share(0, 0, width, height),
    edgeTop: share(0, 0, width, band),
    edgeRight: share(width - band, 0, width, height),
    edgeBottom: share(0, height - band, width, height),
    edgeLeft: share(0, 0, band, height),
  };
}
