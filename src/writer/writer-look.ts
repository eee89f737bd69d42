import { StyleSheet } from "react-native";
import { homeOnGlow } from "../ui/glow/glow";

/** What only the writer's tools draw. */
export const writerLook = StyleSheet.create({
  /** What came back. */
  result: { color: homeOnGlow.ink, fontSize: 20, lineHeight: 28 },
  /** A small line on the glow, which is bright in many places. */
  tag: {
    alignSelf: "flex-start",
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: homeOnGlow.plate,
  },
});
