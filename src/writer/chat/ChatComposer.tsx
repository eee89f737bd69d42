import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CalmButton } from "../../ui/CalmButton";
import { GrowingField } from "../../ui/GrowingField";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { useKeyboardLift } from "../../ui/keyboard-lift";
import { Text } from "../../ui/text";
import { typography } from "../../ui/typography";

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
  value,
  onChangeText,
  placeholder,
  hint,
  accessibilityLabel,
  onSuggest,
  ...send
}: ChatComposerProps) {
  return (
    <View style={[styles.dock, { paddingBottom: useRoomBelow() }]}>
      <View style={glowLook.composer}>
        {onSuggest && <SuggestButton onPress={onSuggest} />}
        <GrowingField
          value={value}
          onChangeText={onChangeText}
          ink={homeOnGlow.ink}
          placeholder={placeholder}
          placeholderTextColor={homeOnGlow.muted}
          maxLength={4000}
          aria-label={accessibilityLabel}
        />
        <SendButton {...send} />
      </View>
      {hint !== "" && <Text style={styles.hint}>{hint}</Text>}
    </View>
  );
}

/** Keeps the bar clear of the keyboard, or of the phone's own bar. */
function useRoomBelow(): number {
  const lift = useKeyboardLift();
  const { bottom } = useSafeAreaInsets();
  return lift > 0 ? lift + 8 : Math.max(bottom, 8);
}

function SuggestButton({ onPress }: { onPress: () => void }) {
  return (
    <CalmButton aria-label="Suggest" onPress={onPress} style={[styles.button, styles.quiet]}>
      <Text style={[styles.label, { color: homeOnGlow.ink }]}>Suggest</Text>
    </CalmButton>
  );
}

type SendButtonProps = Pick<ChatComposerProps, "sendLabel" | "onSend" | "canSend" | "busy">;

function SendButton({ sendLabel, onSend, canSend, busy = false }: SendButtonProps) {
  return (
    <CalmButton
      aria-label={sendLabel}
      aria-busy={busy}
      disabled={!canSend}
      onPress={onSend}
      style={[styles.button, canSend || busy ? styles.ready : styles.quiet]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={homeOnGlow.plate} />
      ) : (
        <Text style={[styles.label, { color: canSend ? homeOnGlow.plate : homeOnGlow.muted }]}>
          {sendLabel.toLowerCase()}
        </Text>
      )}
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  dock: { gap: 6, paddingHorizontal: 12, paddingTop: 8, backgroundColor: homeOnGlow.plate },
  button: {
    alignItems: "center",
    justifyContent: "center",
    minWidth: 64,
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
  },
  ready: { backgroundColor: homeOnGlow.ink },
  quiet: { backgroundColor: homeOnGlow.chip },
  label: typography.labelMedium,
  hint: { ...typography.labelSmall, paddingHorizontal: 12, color: homeOnGlow.muted },
});
