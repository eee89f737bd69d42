import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { initialsOf } from "./person-name";

/** Stands for a face, by the first letters of a name. */
export const PersonDisc = ({ name, size }: { name: string; size: number }) => (
  <View aria-hidden style={[styles.disc, { width: size, height: size }]}>
    <Text allowFontScaling={false} style={[styles.letters, { fontSize: size / 3 }]}>
      {initialsOf(name)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  disc: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: 999,
    borderColor: homeOnGlow.ink,
    backgroundColor: homeLook.coral,
  },
  letters: { ...glowText.label, lineHeight: undefined, color: homeOnGlow.plate },
});
