import { StyleSheet } from "react-native";
import { homeOnGlow } from "../ui/glow/glow";

/** What only the writer's tools draw. */
export const writerLook = StyleSheet.create({
  /** What came back. */
  result: { color: homeOnGlow.ink, fontSize: 20, lineHeight: 28 },
});
