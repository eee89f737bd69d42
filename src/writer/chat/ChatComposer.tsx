import { StyleSheet } from "react-native";
import { Dock } from "../../ui/glow/Dock";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowComposer, SEND_READY } from "../../ui/glow/GlowComposer";
import { homeOnGlow } from "../../ui/glow/glow";
import { typography } from "../../ui/look/typography";
import { Text } from "../../ui/text";

interface ChatComposerProps {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  /** A line under the bar. */
  hint: string;
  sendLabel: string;
  onSend: () => void;
  canSend: boolean;
  busy?: boolean;
  /** Says what the field is for. */
  accessibilityLabel: string;
  onSuggest?: () => void;
}

/** The reply bar at the foot of a chat. */
export function ChatComposer({
  hint,
  sendLabel,
  busy,
  accessibilityLabel,
  onSuggest,
  ...composer
}: ChatComposerProps) {
  return (
    <Dock style={styles.dock}>
      <GlowComposer
        {...composer}
        aria-label={accessibilityLabel}
        multiline
        maxLength={4000}
        before={onSuggest && <GlowButton label="Suggest" onPress={onSuggest} />}
        isSending={busy}
        sendButton={{
          label: sendLabel,
          word: sendLabel.toLowerCase(),
          resting: busy ? SEND_READY : undefined,
        }}
      />
      <Text style={styles.hint}>{hint}</Text>
    </Dock>
  );
}

const styles = StyleSheet.create({
  dock: { backgroundColor: homeOnGlow.plate },
  hint: { ...typography.labelSmall, paddingHorizontal: 12, color: homeOnGlow.muted },
});
