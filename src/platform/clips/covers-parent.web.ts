/** The style of a browser's own video that covers its parent. */
export const coversParent = {
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  objectFit: "cover",
} as const;
