import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";

interface RowFaceProps {
  /** A sign for whoever sees it. */
  mark: string;
  title: string;
  hint: string;
  /** What stands at the end. */
  children?: ReactNode;
}

/** What a row of the settings shows. */
export function RowFace({ mark, title, hint, children }: RowFaceProps) {
  const beginning = useBeginning(100);
  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.well}>
        <Text allowFontScaling={false} style={styles.mark}>
          {mark}
        </Text>
      </View>
      <View style={[beginning, styles.words]}>
        <Text style={glowText.rowTitle}>{title}</Text>
        <Text style={glowText.lede}>{hint}</Text>
      </View>
      <View style={styles.end}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Where large text leaves too little room for the words, the end goes below them.
  row: {
    ...glowLook.wrap,
    justifyContent: "flex-end",
    gap: 10,
    minHeight: 64,
    paddingVertical: 8,
  },
  well: {
    alignItems: "center",
    justifyContent: "center",
    width: 40,
    height: 40,
    borderRadius: 14,
    backgroundColor: homeOnGlow.chip,
  },
  mark: { fontSize: 18, lineHeight: 24, color: homeOnGlow.ink },
  end: { ...glowLook.row, gap: 4 },
  words: { gap: 2 },
});
