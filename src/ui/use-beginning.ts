import { useWindowDimensions } from "react-native";

/**
 * For what takes the rest of a row that wraps. It doesn't shrink: on a phone a row never wraps for its only
 * child that both grows and shrinks, which has whatever is left.
 */
export const restOfRow = { flexGrow: 1, flexShrink: 0, maxWidth: "100%" } as const;

/**
 * For the words at the beginning of a row that wraps: they take what the end leaves of it. Where that
 * is less than `least`, as wide as in letters of the usual size, the end goes below.
 */
export function useBeginning(least: number) {
  const { fontScale } = useWindowDimensions();
  return { ...restOfRow, flexBasis: least * fontScale };
}
