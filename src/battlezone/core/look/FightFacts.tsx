import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { icons } from "../../../ui/icons";
import { LineIcon } from "../../../ui/LineIcon";
import { Text } from "../../../ui/text";
import { shortLength } from "../fight-length";
import { fightLabel } from "../lifts";
import { Fact, factRow } from "./Fact";

interface FightFactsProps {
  fight: { fight_type: string; length_minutes: number };
  /** When it is, was or can be: "Starts" with the day and time. */
  time: { label: string; value: string };
}

/** What is fought, for how long and when. */
export const FightFacts = ({ fight, time }: FightFactsProps) => (
  <>
    <View style={glowLook.wrap}>
      <LineIcon path={icons.dumbbell} size={24} color={homeOnGlow.ink} />
      <Fact name="Exercise" value={fightLabel(fight.fight_type)} />
      <View style={[glowLook.badge, styles.kind]}>
        <LineIcon path={icons.swords} size={14} color={homeOnGlow.muted} />
        <Text style={glowText.caption}>Rep battle</Text>
      </View>
    </View>
    <View style={factRow}>
      <Fact icon={icons.clock} name="Duration" value={shortLength(fight.length_minutes)} />
      <Fact icon={icons.clock} name={time.label} value={time.value} />
    </View>
  </>
);

const styles = StyleSheet.create({ kind: { flexDirection: "row", alignItems: "center", gap: 6 } });
