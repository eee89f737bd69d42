import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { NewsText } from "../NewsText";
import { GlowButton } from "./GlowButton";
import { glowLook, glowText } from "./glow-look";

interface ErrorNoteProps {
  /** What failed; without words there is no note. */
  error: string;
  /** Left out where something else on the page leads on. */
  onTryAgain?: () => void;
  /** What stands on its button. */
  tryAgainText?: string;
  /** Says what is tried again, where a screen reader couldn't tell. */
  tryAgainLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export function ErrorNote({
  error,
  onTryAgain,
  tryAgainText = "Try again",
  tryAgainLabel,
  style,
}: ErrorNoteProps) {
  const { fontScale } = useWindowDimensions();
  if (!error) return null;
  return (
    <View style={[styles.note, style]}>
      <NewsText
        role="alert"
        numberOfLines={MOST_LINES}
        style={[styles.error, { flexBasis: SHORT_LINE * fontScale }]}
      >
        {error}
      </NewsText>
      {onTryAgain && (
        <GlowButton label={tryAgainText} aria-label={tryAgainLabel} onPress={onTryAgain} />
      )}
    </View>
  );
}

/** A server's whole log would push the way on, and the page, out of sight. */
const MOST_LINES = 8;
/** With less room beside it, the button goes below. */
const SHORT_LINE = 160;

const styles = StyleSheet.create({
  note: {
    ...glowLook.card,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    padding: 14,
    paddingStart: 18,
  },
  error: { ...glowText.line, flexGrow: 1, flexShrink: 1 },
});
