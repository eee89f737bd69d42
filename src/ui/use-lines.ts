import { useWindowDimensions } from "react-native";

/** How many lines a text gets where there is no more width for large letters. */
export function useLines() {
  const { fontScale } = useWindowDimensions();
  return (usual: number) => Math.ceil(usual * fontScale);
}
