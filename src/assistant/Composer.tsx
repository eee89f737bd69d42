/*
 * Shows the message field with its send button. The text lives in the draft for this session and
 * not in the component, so words put into that draft elsewhere appear here too. Sending hands the
 * text to onSend and leaves the draft as it is.
 */
import type { Ref } from "react";
import { useDraft } from "../services/drafts";
import type { Session } from "../services/http/session";
import { Dock } from "../ui/glow/Dock";
import { GlowComposer } from "../ui/glow/GlowComposer";
import { homeOnGlow } from "../ui/glow/glow";
import { icons } from "../ui/icons";
import type { TextInput } from "../ui/text";
import { messageDraft } from "./talk";

interface ComposerProps {
  session: Session;
  field: Ref<TextInput>;
  isBusy: boolean;
  /**
   * Gets the text untrimmed; only the check for an empty message trims it.
   */
  onSend: (text: string) => void;
}

/** Where the user writes to the assistant. */
export function Composer({ session, field, isBusy, onSend }: ComposerProps) {
  const { text, type } = useDraft(...messageDraft(session));
  return (
    <Dock>
      <GlowComposer
        ref={field}
        aria-label="Message the assistant"
        placeholder="Message"
        multiline
        maxHeight={96}
        value={text}
        onChangeText={type}
        canSend={!isBusy && text.trim() !== ""}
        sendButton={SEND}
        onSend={() => onSend(text)}
      />
    </Dock>
  );
}

const SEND = {
  label: "Send",
  icon: icons.arrow,
  resting: { fill: homeOnGlow.chip, ink: homeOnGlow.ink },
};
