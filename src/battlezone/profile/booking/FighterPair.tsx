import { StyleSheet, View } from "react-native";
import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { useLines } from "../../../ui/use-lines";
import { isolated } from "../../../words/isolated";
import { Face } from "../../core/people/Face";
import { shownName } from "../../core/people/person-name";

interface PairPerson {
  name: string;
  caption?: string;
  isYou?: boolean;
}

interface FighterPairProps {
  left: PairPerson;
  right: PairPerson;
}

/** The two sides of a fight. */
export const FighterPair = ({ left, right }: FighterPairProps) => (
  <View style={styles.pair}>
    <FighterMark {...left} />
    <FighterMark {...right} />
  </View>
);

/** One person, as a side of a fight shows them. */
export function FighterMark({ name, caption = "", isYou = false }: PairPerson) {
  const known = shownName(name);
  const shown = isYou && !/^you$|\(you\)$/i.test(known) ? `${isolated(known)} (You)` : known;
  const words = caption.trim();
  const lines = useLines();
  return (
    <View accessible aria-label={words ? `${shown}, ${words}` : shown} style={styles.fighter}>
      <Face name={known} size={64} />
      <Text numberOfLines={lines(1)} style={styles.name}>
        {shown}
      </Text>
      {words !== "" && (
        <Text numberOfLines={2} style={styles.caption}>
          {words}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: "row", gap: 8 },
  fighter: { alignItems: "center", gap: 4, flexShrink: 1, minWidth: 78 },
  name: { ...glowText.label, maxWidth: "100%", textAlign: "center" },
  caption: { ...glowText.caption, textAlign: "center" },
});
