import { StyleSheet, View } from "react-native";
import { BrandMark } from "../../ui/BrandMark";
import { CalmButton } from "../../ui/CalmButton";
import { disc } from "../../ui/look/disc";
import { useDsTheme } from "../../ui/look/theme";
import { typeface } from "../../ui/look/typefaces";
import { typography } from "../../ui/look/typography";
import { Text } from "../../ui/text";

interface SheetHeaderProps {
  draft: string;
  /** Whether the button leads back to the start of the sheet, rather than out of it. */
  canGoBack: boolean;
  onPress: () => void;
}

export function SheetHeader({ draft, canGoBack, onPress }: SheetHeaderProps) {
  const { scheme } = useDsTheme();
  return (
    <View style={styles.header}>
      <BrandMark size={36} />
      <View style={styles.words}>
        <Text style={[styles.wordmark, { color: scheme.onBackground }]}>kiru</Text>
        <Text numberOfLines={2} style={[styles.draft, { color: scheme.onSurfaceVariant }]}>
          {draft.trim() || "Nothing typed yet"}
        </Text>
      </View>
      <CalmButton
        aria-label={canGoBack ? "Back" : "Close"}
        onPress={onPress}
        style={[styles.button, { borderColor: scheme.outline }]}
      >
        <Text
          allowFontScaling={false}
          style={[styles.sign, { color: scheme.onBackground, top: canGoBack ? -3 : -1 }]}
        >
          {canGoBack ? "‹" : "×"}
        </Text>
      </CalmButton>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: 12 },
  words: { flex: 1, minWidth: 0 },
  wordmark: { ...typeface("medium"), fontSize: 14, lineHeight: 18, letterSpacing: -0.2 },
  draft: { ...typography.bodyMedium, lineHeight: 18 },
  button: { ...disc(44), borderWidth: 1 },
  // Both signs stand low in their line.
  sign: { ...typeface("medium"), fontSize: 24, lineHeight: 28, includeFontPadding: false },
});
