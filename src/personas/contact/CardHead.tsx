import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

/** The top of a card: what it holds, and a word about it. */
export const CardHead = ({ title, tag }: { title: string; tag: string }) => (
  <View style={styles.head}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.tag}>
      <Text style={glowText.caption}>{tag}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  head: { ...glowLook.wrap, justifyContent: "space-between" },
  title: { ...glowText.caption, ...glowText.capitals },
  tag: { ...glowLook.badge, paddingHorizontal: 10, paddingVertical: 4 },
});
