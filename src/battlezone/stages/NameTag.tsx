import { StyleSheet, View } from "react-native";
import { Text } from "../../ui/text";
import { stan, stanType } from "../core/look/stan";
import type { StageSeat } from "./stage-seat";

/** On a picture: whose it is. */
export const NameTag = ({ seat }: { seat: StageSeat }) => (
  <View aria-hidden style={styles.tag}>
    <View style={[styles.dot, seat.isYou && styles.ownDot]} />
    <Text numberOfLines={1} style={styles.name}>
      {seat.name}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    pointerEvents: "none",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    maxWidth: 180,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 10,
    backgroundColor: "rgba(0,0,0,0.55)",
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: stan.ink },
  ownDot: { backgroundColor: stan.lime },
  name: { ...stanType("500"), flexShrink: 1, color: stan.ink, fontSize: 12 },
});
