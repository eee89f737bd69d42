import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { Text } from "../../ui/text";
import { stan, stanType } from "../core/look/stan";
import type { StageSeat } from "./stage-seat";

/** On a picture: whose it is. */
export const NameTag = ({ seat }: { seat: StageSeat }) => (
  <View aria-hidden style={styles.tag}>
    <Dot color={seat.isYou ? stan.lime : stan.ink} />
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
    maxWidth: 160,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 10,
    backgroundColor: "rgba(0,0,0,0.55)",
  },
  name: { ...stanType("500"), flexShrink: 1, color: stan.ink, fontSize: 12 },
});
