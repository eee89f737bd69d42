import { StyleSheet, View } from "react-native";
import { Text } from "../../../ui/text";
import { youLeftFight } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import { RoomMark } from "../../core/look/RoomMark";
import { stan, stanType } from "../../core/look/stan";

/** Tells fighters who went away that they are out of it. */
export const LeftNote = ({ battle }: { battle: Battle }) =>
  youLeftFight(battle) && (
    <View style={styles.note}>
      <RoomMark label="Left" tone="quiet" />
      <Text style={styles.text}>You left the fight.</Text>
    </View>
  );

const styles = StyleSheet.create({
  note: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8 },
  text: { ...stanType("400"), color: stan.ink, fontSize: 16, lineHeight: 20 },
});
