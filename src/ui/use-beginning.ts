import { useWindowDimensions } from "react-native";

/**
 * For the words at the beginning of a row that wraps: they take what the end leaves of it. Where that
 * is less than `least`, as wide as in letters of the usual size, the end goes below.
 */
export function useBeginning(least: number) {
  const { fontScale } = useWindowDimensions();
  return { flexGrow: 1, flexShrink: 1, flexBasis: least * fontScale, minWidth: 0 };
}
