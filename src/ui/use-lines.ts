import { useWindowDimensions } from "react-native";

/** How many lines a text gets in a card. That is no wider for large letters: it grows by a line. */
export function useLines() {
  const { fontScale } = useWindowDimensions();
  return (usual: number) => Math.ceil(usual * fontScale);
}
