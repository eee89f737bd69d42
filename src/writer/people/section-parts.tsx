/** What the sections of the people page are made of. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/home-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";

export function SectionHeading({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={styles.heading}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.dot} />
      <View style={styles.end}>{children}</View>
    </View>
  );
}

interface SectionPillProps {
  label: string;
  /** What a screen reader says. */
  spoken: string;
  /** Points to a page, or to more of this one. */
  chevron?: boolean;
  onPress?: () => void;
}

export function SectionPill({ label, spoken, chevron = false, onPress }: SectionPillProps) {
  return (
    <CalmButton aria-label={spoken} onPress={onPress} style={styles.pill}>
      <Text style={glowText.label}>{label}</Text>
      {chevron && <LineIcon path={icons.chevron} size={14} color={homeOnGlow.ink} />}
    </CalmButton>
  );
}

/** Says why there is nothing to see, and what can be done about it. */
export function SectionNote({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.note}>
      <Text style={styles.noteTitle}>{title}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { ...glowLook.row, minHeight: 44 },
  title: { ...glowText.headline, fontSize: 20, lineHeight: 26 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: homeLook.coral },
  end: { flex: 1, alignItems: "flex-end" },
  pill: { ...glowLook.pill, ...glowLook.chip, gap: 4 },
  note: { alignItems: "flex-start", gap: 8 },
  noteTitle: { ...glowText.headline, fontSize: 18, lineHeight: 24 },
});
