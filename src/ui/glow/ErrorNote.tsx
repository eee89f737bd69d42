import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { Text } from "../text";
import { useAnnounced } from "../use-announced";
import { useAsking } from "../use-asking";
import { useBeginning } from "../use-beginning";
import { GlowButton } from "./GlowButton";
import { glowLook, glowText } from "./glow-look";

interface ErrorNoteProps {
  /** What failed; without words there is no note. */
  error: string;
  /** Settles with the answer. Left out where something else on the page leads on. */
  onTryAgain?: () => Promise<unknown>;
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
  const beginning = useBeginning(SHORT_LINE);
  const { isAsking, ask } = useAsking();
  const isTyping = useStore(keyboardHeight) > 0;
  // What has failed once more is said once more.
  useAnnounced(isAsking ? "" : error);
  if (!error) return null;
  return (
    <View style={[styles.note, style]}>
      <Text
        role="alert"
        numberOfLines={isTyping ? LINES_ABOVE_KEYBOARD : MOST_LINES}
        style={[beginning, glowText.line]}
      >
        {error}
      </Text>
      {onTryAgain && (
        <GlowButton
          label={tryAgainText}
          aria-label={tryAgainLabel}
          busy={isAsking}
          onPress={() => ask(onTryAgain)}
        />
      )}
    </View>
  );
}

/** A server's whole log would push the way on, and the page, out of sight. */
const MOST_LINES = 8;
/** With more, a low phone had no room for the page's buttons. */
const LINES_ABOVE_KEYBOARD = 3;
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
});
