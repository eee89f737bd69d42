import { StyleSheet } from "react-native";
import { homeOnGlow } from "../ui/glow/glow";

/** What only the writer's tools draw. */
export const writerLook = StyleSheet.create({
  /** What came back. */
  result: { color: homeOnGlow.ink, fontSize: 20, lineHeight: 28 },
  /** Below a field, which a keyboard lifts onto the bright middle of the glow. */
  footnote: {
    alignSelf: "center",
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: homeOnGlow.plate,
  },
});
