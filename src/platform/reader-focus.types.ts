/** Where a control lies in the window. */
export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}
