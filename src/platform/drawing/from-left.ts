import { isRightToLeft } from "./layout-direction";

/** For a row that runs from the left on every phone, as numbers, keyboards and English sentences do. */
export const fromLeft = () => ({ flexDirection: isRightToLeft() ? "row-reverse" : "row" }) as const;
