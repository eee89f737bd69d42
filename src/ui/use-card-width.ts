import { useWindowDimensions } from "react-native";

/** "Collections" or "suggestions" on a line of its own, in letters of the usual size. */
const LONG_WORD = 88;

/** How wide a card of a row that scrolls sideways is: in large letters it still breaks no word. */
export const useCardWidth = (usual: number) =>
  Math.max(usual, LONG_WORD * useWindowDimensions().fontScale);
