import { StyleSheet, View } from "react-native";
import { WordButton } from "./WordButton";

interface ReportAndBlockProps {
  /** Whose message it is: once that has gone, whoever listens stands at the next one's buttons. */
  author: string;
  reportLabel: string;
  disabled: boolean;
  onReport: () => void;
  onBlock: () => void;
}

/** What the user can do against somebody else's message. There is no way back from a block. */
export function ReportAndBlock({ author, reportLabel, disabled, ...ways }: ReportAndBlockProps) {
  return (
    <View style={styles.words}>
      <WordButton
        label="REPORT"
        aria-label={reportLabel}
        aria-valuetext={author}
        disabled={disabled}
        onPress={ways.onReport}
      />
      <WordButton
        label="BLOCK"
        aria-label="Block"
        aria-valuetext={author}
        disabled={disabled}
        onPress={ways.onBlock}
      />
    </View>
  );
}

const styles = StyleSheet.create({ words: { flexDirection: "row" } });
