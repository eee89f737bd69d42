import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";

interface FoldingRowProps {
  title: string;
  /** What is chosen inside, in a line; shows while the row is closed. */
  summary: string;
  /** Shows while the row is open. */
  hint: string;
  isOpen: boolean;
  onToggle: () => void;
  /** Shows below the rows before it, with a line between them. */
  isDivided: boolean;
  children: ReactNode;
}

/** A row that unfolds what it sums up. */
export function FoldingRow({
  title,
  summary,
  hint,
  isOpen,
  onToggle,
  isDivided,
  children,
}: FoldingRowProps) {
  const lines = useLines();
  return (
    <View style={[styles.row, isDivided && styles.divided]}>
      <CalmButton
        aria-label={isOpen ? title : `${title}. ${summary}`}
        aria-expanded={isOpen}
        onPress={onToggle}
        style={styles.head}
      >
        <View style={styles.words}>
          <Text style={glowText.rowTitle}>{title}</Text>
          <Text numberOfLines={isOpen ? undefined : lines(1)} style={glowText.lede}>
            {isOpen ? hint : summary}
          </Text>
        </View>
        <View style={isOpen && styles.turned}>
          <LineIcon path={icons.chevron} size={18} color={homeOnGlow.muted} />
        </View>
      </CalmButton>
      {isOpen && children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12, paddingVertical: 12 },
  divided: { borderTopWidth: 1, borderColor: homeOnGlow.line },
  head: { ...glowLook.row, minHeight: 48 },
  words: { flex: 1, gap: 2 },
  turned: { transform: [{ rotate: "90deg" }] },
});
