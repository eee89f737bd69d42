/** A shelf's name as a title: "LATE_night/eats" reads "Late Night Eats". */
export const findDetailShelfLabel = (shelf: string): string =>
  shelf
    .split(/[\s_/|-]+/)
    .filter(Boolean)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(" ");
