import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { useLines } from "../../../ui/use-lines";
import type { PrivateZone } from "../../core/clients/zones-client";
import { RoomMark } from "../../core/look/RoomMark";
import { insideLabel } from "../../core/look/zone-words";
import { zoneGameLabel } from "../../core/zone-games";

interface ZoneRowProps {
  zone: PrivateZone;
  onPress: () => void;
}

/** One of a room's zones. */
export function ZoneRow({ zone, onPress }: ZoneRowProps) {
  const lines = useLines();
  const { name, fight_type, people, status, you_are_inside } = zone;
  const facts = [zoneGameLabel(fight_type), insideLabel(people.length)];
  return (
    <CalmButton aria-label={[name, ...facts].join(", ")} onPress={onPress} style={styles.row}>
      <View style={styles.words}>
        <Text numberOfLines={lines(1)} style={glowText.line}>
          {name}
        </Text>
        <Text numberOfLines={lines(1)} style={glowText.caption}>
          {[...facts, ...(you_are_inside ? ["you’re in"] : [])].join(" · ")}
        </Text>
      </View>
      <View>
        <RoomMark label={status} tone={status === "live" ? "live" : "quiet"} />
      </View>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  row: { ...glowLook.card, flexDirection: "row", alignItems: "center", padding: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
