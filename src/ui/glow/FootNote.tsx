/*
 * Centres a small line of text; its ink stands after the spread styles and so wins over a colour
 * from them.
 */
import { StyleSheet } from "react-native";
import { Text } from "../text";
import { homeOnGlow } from "./glow";
import { glowLook, glowText } from "./glow-look";

/** A small line that ends a page. */
export const FootNote = ({ text }: { text: string }) => <Text style={styles.note}>{text}</Text>;

const styles = StyleSheet.create({
  note: {
    ...glowText.caption,
    ...glowLook.tag,
    alignSelf: "center",
    color: homeOnGlow.ink,
    textAlign: "center",
  },
});
