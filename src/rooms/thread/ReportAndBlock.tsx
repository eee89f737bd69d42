import { StyleSheet, View } from "react-native";
import { WordButton } from "./WordButton";

interface ReportAndBlockProps {
  reportLabel: string;
  disabled: boolean;
  onReport: () => void;
  onBlock: () => void;
}

/** What the user can do against somebody else's message. There is no way back from a block. */
export function ReportAndBlock({ reportLabel, disabled, ...ways }: ReportAndBlockProps) {
  return (
    <View style={styles.words}>
      <WordButton
        label="REPORT"
        aria-label={reportLabel}
        disabled={disabled}
        onPress={ways.onReport}
      />
      <WordButton label="BLOCK" aria-label="Block" disabled={disabled} onPress={ways.onBlock} />
    </View>
  );
}

const styles = StyleSheet.create({ words: { flexDirection: "row" } });
