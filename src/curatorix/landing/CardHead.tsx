/*
 * Draws the top row of a landing card, with its title as a heading for screen readers and a short
 * state at the other end.
 */
import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { landingLook } from "./landing-look";

/** What a card asks for, and how it stands with that. */
export const CardHead = ({ title, state }: { title: string; state: string }) => (
  <View style={styles.head}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={landingLook.capitals}>{state}</Text>
  </View>
);

/**
 * The title may shrink, which leaves room for the state.
 */
const styles = StyleSheet.create({
  head: { ...glowLook.wrap, justifyContent: "space-between" },
  title: { ...glowText.label, ...glowText.capitals, flexShrink: 1 },
});
