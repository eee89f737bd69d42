/** A field's top edge and height in the window. */
export interface FieldFrame {
  y: number;
  height: number;
}
