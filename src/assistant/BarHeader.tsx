import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { glowHalo, homeOnGlow } from "../ui/glow/glow";
import { glowLook, glowText } from "../ui/glow/glow-look";
import { BackButton } from "../ui/HeaderRow";
import { PageTitle } from "../ui/PageTitle";

interface BarHeaderProps {
  title: string;
  onBack: () => void;
  /** What stands before the title. */
  children?: ReactNode;
}

/** The top of each view of the assistant. */
export const BarHeader = ({ title, onBack, children }: BarHeaderProps) => (
  <View style={styles.bar}>
    <BackButton edge={homeOnGlow.chipLine} onPress={onBack} />
    {children}
    <PageTitle numberOfLines={1} style={styles.title}>
      {title}
    </PageTitle>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    ...glowLook.row,
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: homeOnGlow.line,
  },
  title: { ...glowText.headline, ...glowHalo, flexShrink: 1, fontSize: 24, lineHeight: 32 },
});
