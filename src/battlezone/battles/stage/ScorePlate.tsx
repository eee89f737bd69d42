import { StyleSheet, View } from "react-native";
import { icons } from "../../../ui/icons";
import { LineIcon } from "../../../ui/LineIcon";
import { Text } from "../../../ui/text";
import { stan, stanType } from "../../core/look/stan";
import { RisingCount } from "../../stages/RisingCount";
import type { ScorePlates } from "./score-plates";

type ScorePlateProps = ScorePlates["left"] & { isAhead: boolean };

/** A fighter's name and count. */
export function ScorePlate({ name, count, you, isAhead }: ScorePlateProps) {
  const color = you ? stan.ink : stan.muted;
  return (
    <View style={styles.plate}>
      <View style={[styles.who, you && styles.own]}>
        <Text numberOfLines={1} style={[styles.name, { color: isAhead ? stan.ink : color }]}>
          {name}
        </Text>
        {isAhead && <LineIcon path={icons.bolt} size={14} color={color} />}
      </View>
      <RisingCount count={count} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  plate: { flex: 1, minWidth: 0, alignItems: "center", gap: 2 },
  who: { flexDirection: "row", alignItems: "center", gap: 4, maxWidth: "100%" },
  own: { flexDirection: "row-reverse" },
  name: { ...stanType("500"), flexShrink: 1, fontSize: 14, lineHeight: 18 },
});
