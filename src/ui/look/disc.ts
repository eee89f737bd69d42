/** A circle with its mark in the middle. */
export const disc = (size: number) =>
  ({
    alignItems: "center",
    justifyContent: "center",
    width: size,
    height: size,
    borderRadius: size / 2,
  }) as const;
