import type { ReactNode } from "react";
import { useDraft } from "../../../services/drafts";
import { GlowComposer, SEND_READY } from "../../../ui/glow/GlowComposer";
import type { LiveChat } from "./use-live-chat";

interface ChatComposerProps extends Pick<LiveChat, "draftKey"> {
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
  const { label, draftKey, sendMark, onSend, children } = props;
  const { text, type, isSending } = useDraft(...draftKey);
  return (
    <GlowComposer
      aria-label={label}
      placeholder="Say something"
      maxLength={2000}
      value={text}
      onChangeText={type}
      after={children}
      isSending={isSending}
      sendButton={{ label: "Send message", word: sendMark, resting: RESTING }}
      onSend={onSend}
    />
  );
}

const RESTING = { ...SEND_READY, opacity: 0.45 };
