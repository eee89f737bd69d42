import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useDraft } from "../../../services/drafts";
import { CalmButton } from "../../../ui/CalmButton";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text, TextInput } from "../../../ui/text";
import type { LiveChat } from "./use-live-chat";

const LONGEST = 2000;

interface ChatComposerProps extends Pick<LiveChat, "place" | "isSending"> {
  /** What a screen reader calls the field. */
  label: string;
  /** What stands on the button. */
  sendMark: "↑" | "Send";
  onSend: () => void;
  /** Other things to send. */
  children?: ReactNode;
}

/** Where the user writes to everybody in a live room. */
export function ChatComposer(props: ChatComposerProps) {
  const { label, place, isSending, sendMark, onSend, children } = props;
  const { text, type } = useDraft(...place);
  const canSend = text.trim() !== "" && !isSending;
  return (
    <View style={[glowLook.composer, styles.composer]}>
      <TextInput
        aria-label={label}
        placeholder="Say something"
        placeholderTextColor={homeOnGlow.muted}
        maxLength={LONGEST}
        returnKeyType="send"
        submitBehavior="submit"
        onSubmitEditing={onSend}
        value={text}
        onChangeText={type}
        style={styles.field}
      />
      {children}
      <CalmButton
        aria-label="Send message"
        aria-busy={isSending}
        disabled={!canSend}
        pressScale={0.98}
        onPress={onSend}
        style={[styles.send, !canSend && styles.resting]}
      >
        {isSending ? (
          <ActivityIndicator size="small" color={homeOnGlow.plate} />
        ) : (
          <Text style={styles.mark}>{sendMark}</Text>
        )}
      </CalmButton>
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { alignItems: "center" },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingHorizontal: 12,
    fontSize: 16,
    color: homeOnGlow.ink,
    // The bar around the field tells of the focus.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  send: {
    alignItems: "center",
    justifyContent: "center",
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: homeOnGlow.ink,
  },
  resting: { opacity: 0.45 },
  mark: { ...glowText.label, fontSize: 16, color: homeOnGlow.plate },
});
