import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { BackButton } from "../HeaderRow";
import { PageTitle } from "../PageTitle";
import { Text } from "../text";
import { glowHalo, homeOnGlow } from "./glow";
import { glowLook, glowText } from "./glow-look";

interface CompactHeaderProps {
  /** Of whom the page is about. */
  face?: ReactNode;
  title: string;
  /** A word behind the title. */
  aside?: string;
  /** A small line above the title. */
  kicker?: ReactNode;
  /** The line under the title, in as many looks as it has parts. */
  subtitle?: ReactNode;
  backLabel?: string;
  backPressScale?: number;
  onBack: () => void;
  /** What stands at the end. */
  children?: ReactNode;
}

/** The top of a page that has more to say than its title. */
export function CompactHeader({
  face,
  title,
  aside,
  kicker,
  subtitle,
  backLabel,
  backPressScale,
  onBack,
  children,
}: CompactHeaderProps) {
  return (
    <View style={styles.header}>
      <BackButton
        label={backLabel}
        edge={homeOnGlow.chipLine}
        pressScale={backPressScale}
        onPress={onBack}
      />
      {face}
      <View style={styles.names}>
        {kicker}
        <View style={glowLook.row}>
          <PageTitle numberOfLines={1} style={styles.title}>
            {title}
          </PageTitle>
          {aside && <Text style={styles.aside}>{aside}</Text>}
        </View>
        {subtitle && <View style={styles.subtitle}>{subtitle}</View>}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...glowLook.row, paddingHorizontal: 16, paddingVertical: 8 },
  names: { flex: 1, minWidth: 0, gap: 2 },
  title: { ...glowText.headline, flexShrink: 1, fontSize: 24, lineHeight: 28 },
  aside: { ...glowText.caption, ...glowText.capitals, ...glowHalo },
  subtitle: {
    ...glowLook.row,
    gap: 4,
    alignSelf: "flex-start",
    maxWidth: "100%",
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: homeOnGlow.plate,
  },
});
