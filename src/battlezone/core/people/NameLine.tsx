import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { Text } from "../../../ui/text";

interface NameLineProps {
  name: string;
  /** It is the user's own. */
  isYou: boolean;
  style: StyleProp<TextStyle>;
}

/** A name in one line. Where that has no room for the mark of the user's own, it stands below. */
export const NameLine = ({ name, isYou, style }: NameLineProps) => (
  <View accessible aria-label={isYou ? `${name} (You)` : name} style={styles.line}>
    <Text numberOfLines={1} style={[style, styles.name]}>
      {name}
    </Text>
    {isYou && <Text style={style}>(You)</Text>}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", columnGap: 4 },
  name: { flexShrink: 1 },
});
