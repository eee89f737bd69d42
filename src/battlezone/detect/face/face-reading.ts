/** One camera frame as the face detector reports it. */
export interface FaceRaw {
  /** Size of the analysed frame in pixels. */
  width: number;
  height: number;
  /** Time that the detector spent on the frame, in ms. */
  inferMs: number;
  /** x0, y0, x1, y1... of the 468-point face model, 0..1 across the frame; empty without a face. */
  landmarks: number[];
  /** 32 rows of 32 cells with the picture's luma, 0..255. */
  luma: number[];
  /** Scores 0..1 of the face's movements by name, such as "jawOpen". */
  blends: Record<string, number>;
  /** The head's place in space: a 4 by 4 matrix, column by column. */
  matrix: number[] | null;
}

/** What the face games judge of one frame. */
export interface FaceReading {
  now: number;
  inferMs: number;
  black: boolean;
  face: boolean;
  leftBlink: number;
  rightBlink: number;
  /** How far each eye is open: its height as a share of its width. */
  leftEar: number;
  rightEar: number;
  /** Width of the narrower eye, in pixels. */
  eyePx: number;
  /** Light on the face, 0..255; -1 when it cannot be told. */
  faceLuma: number;
  smile: number;
  jaw: number;
  mouthPx: number;
  /** The head's turn to the side in radians. */
  yaw: number | null;
}
