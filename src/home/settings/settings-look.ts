import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";

/** The two colours that the settings have beside the glow's, by day and by night. */
export const settingsLook = { amber: "#F59E0B", rose: "#F43F5E" };

export const settingsStyles = StyleSheet.create({
  /** Of rows, which bring their own distances. */
  card: { ...glowLook.card, gap: 0, paddingVertical: 8 },
  divided: { borderTopWidth: 1, borderColor: homeOnGlow.line },
  /** Two buttons side by side. */
  pair: { flexDirection: "row", gap: 10 },
  half: { flex: 1 },
});
