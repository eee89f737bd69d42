import { ActivityIndicator, StyleSheet } from "react-native";
import { CalmButton } from "../CalmButton";
import { LineIcon } from "../LineIcon";
import { Text } from "../text";
import { ComposerBar, type ComposerBarProps } from "./ComposerBar";
import { homeOnGlow } from "./glow";
import { glowText } from "./glow-look";

interface SendLook {
  fill: string;
  ink: string;
  opacity?: number;
}

interface SendFace {
  /** What a screen reader says. */
  label: string;
  /** The path of a `LineIcon`. */
  icon?: string;
  /** In place of an icon. */
  word?: string;
  ready?: SendLook;
  /** While nothing can be sent. */
  resting?: SendLook;
}

interface GlowComposerProps extends ComposerBarProps {
  sendButton: SendFace;
  /** There is something to send: unless said, whatever isn't blank. */
  canSend?: boolean;
  /** A message is on its way, and the next one waits for it. */
  isSending?: boolean;
  onSend: () => void;
}

/**
 * Where a message is written and sent. In a field of one line the return key sends it too, and so it does
 * with `submitBehavior="submit"` in one that takes pasted lines.
 */
export function GlowComposer({
  sendButton,
  canSend,
  isSending = false,
  onSend,
  after,
  ...field
}: GlowComposerProps) {
  const hasWords = canSend ?? field.value.trim() !== "";
  const isReady = hasWords && !isSending && field.editable !== false;
  const returnSends = !field.multiline || field.submitBehavior === "submit";
  return (
    <ComposerBar
      {...(returnSends && {
        returnKeyType: "send",
        submitBehavior: "submit",
        onSubmitEditing: isReady ? onSend : undefined,
      })}
      {...field}
      after={
        <>
          {after}
          <SendButton {...sendButton} isReady={isReady} isSending={isSending} onPress={onSend} />
        </>
      }
    />
  );
}

interface SendButtonProps extends SendFace {
  isReady: boolean;
  isSending: boolean;
  onPress: () => void;
}

function SendButton({ label, icon, word, isReady, isSending, onPress, ...looks }: SendButtonProps) {
  const { ready = SEND_READY, resting = SEND_RESTING } = looks;
  const { fill, ink, opacity } = isReady ? ready : resting;
  // It keeps its room, or the text beside the button would move.
  const markInk = isSending ? "transparent" : ink;
  return (
    <CalmButton
      aria-label={label}
      aria-busy={isSending}
      disabled={!isReady}
      onPress={onPress}
      style={[styles.send, { backgroundColor: fill, opacity }]}
    >
      {icon ? (
        <LineIcon path={icon} size={20} color={markInk} />
      ) : (
        <Text style={[styles.word, { color: markInk }]}>{word}</Text>
      )}
      {isSending && <ActivityIndicator size="small" color={ink} style={StyleSheet.absoluteFill} />}
    </CalmButton>
  );
}

export const SEND_READY: SendLook = { fill: homeOnGlow.ink, ink: homeOnGlow.plate };
const SEND_RESTING: SendLook = { fill: homeOnGlow.chip, ink: homeOnGlow.muted };

const styles = StyleSheet.create({
  send: {
    alignItems: "center",
    justifyContent: "center",
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 22,
  },
  word: { ...glowText.label, fontSize: 16 },
});
