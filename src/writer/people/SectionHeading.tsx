import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

export function SectionHeading({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={styles.heading}>
      <View style={styles.name}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Dot />
      </View>
      {children && <View style={styles.end}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { ...glowLook.wrap, minHeight: 44 },
  name: { ...glowLook.row, ...glowLook.tag, alignSelf: "center", flexShrink: 1 },
  title: { ...glowText.title, flexShrink: 1 },
  end: { marginStart: "auto" },
});
