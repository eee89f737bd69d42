/*
 * Puts a title and a fixed hint above a row of choice chips.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { ChoiceChips } from "../../ui/glow/ChoiceChips";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

interface TitledChipsProps extends ComponentProps<typeof ChoiceChips> {
  title: string;
}

/**
 * Apart from the title, the props go to ChoiceChips untouched, so the choice itself is held by the
 * caller.
 */
export function TitledChips({ title, ...chips }: TitledChipsProps) {
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text style={[glowText.caption, glowText.capitals]}>{title}</Text>
        <Text style={glowText.caption}>SELECT ONE</Text>
      </View>
      <ChoiceChips {...chips} />
    </View>
  );
}

/**
 * With large letters the hint wraps below the title instead of squeezing it.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  head: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 8 },
});
