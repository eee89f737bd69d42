import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/home-look";
import { Text } from "../../ui/text";

export function SectionHeading({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={styles.heading}>
      <View style={styles.name}>
        <Text role="heading" style={glowText.title}>
          {title}
        </Text>
        <View style={styles.dot} />
      </View>
      <View style={styles.end}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { ...glowLook.row, minHeight: 44 },
  name: { ...glowLook.row, ...glowLook.tag, alignSelf: "center" },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: homeLook.coral },
  end: { flex: 1, alignItems: "flex-end" },
});
