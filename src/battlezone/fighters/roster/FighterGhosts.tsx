import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook } from "../../../ui/glow/glow-look";
import { useRosterColumns } from "./FighterCard";

/** Stands where the fighters will, until they are there. */
export const FighterGhosts = () => (
  <View accessible role="progressbar" aria-label="Loading fighters" style={styles.row}>
    {Array.from({ length: useRosterColumns() }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <View key={place} style={[glowLook.card, styles.tile]}>
        <View style={styles.face} />
        <View style={[styles.bar, { width: "70%" }]} />
        <View style={[styles.bar, { width: "48%" }]} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12, paddingHorizontal: 20, paddingTop: 8 },
  tile: { flex: 1, alignItems: "center", gap: 8, padding: 12, borderRadius: 20 },
  face: { width: 44, height: 44, borderRadius: 22, backgroundColor: homeOnGlow.line },
  bar: { height: 10, borderRadius: 5, backgroundColor: homeOnGlow.line },
});
