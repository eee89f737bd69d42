import { memo, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import type { Session } from "../../services/http/session";
import { GlowButton } from "../../ui/glow/GlowButton";
import type { AssistantMessage } from "../assistant-client";
import { presentReply } from "../reply/presented-reply";
import { DraftCard } from "./DraftCard";
import { EventButton } from "./EventButton";
import { MailButton } from "./MailButton";
import { Note } from "./Note";
import { ReplyBody } from "./ReplyBody";
import type { StagedMessage } from "./staged";
import { UserBubble } from "./UserBubble";

export interface MessageRowProps extends Session {
  message: AssistantMessage;
  /** The task that it belongs to. */
  threadId: string;
  /** The assistant may write as the user does. */
  cloneAccepted: boolean;
  isBusy: boolean;
  /** Whose calendar takes an event; "" when no mail is connected. */
  accountEmail: string;
  onOpenSource: (link: string) => void;
  onAcceptClone: () => void;
  /** The message has changed: its mail was sent, or its event added. */
  onChange: (threadId: string, message: AssistantMessage) => void;
  conversation: StagedMessage["conversation"];
}

/** One message, with what can be done about it. */
export const MessageRow = memo(function MessageRow(props: MessageRowProps) {
  const { message, cloneAccepted, isBusy, onOpenSource, onAcceptClone } = props;
  const { draft, note_id, pending_mail, pending_event } = message;
  const isMine = message.role === "user";
  const body = message.body.trim();
  const face = useMemo(() => (isMine || !body ? null : presentReply(body)), [isMine, body]);

  const isDraft = draft.trim() !== "";
  const offersClone = message.clone_offer && !cloneAccepted;
  // A mail alone shows nothing: nobody could read what they send.
  if (!body && !isDraft && !note_id && !offersClone && !pending_event?.title) return null;

  const { apiBaseUrl, deviceKey, threadId, onChange, conversation, accountEmail } = props;
  const staged = { session: { apiBaseUrl, deviceKey }, threadId, message, onChange, conversation };
  const isWide = face && face.kind !== "text" && face.kind !== "bullets";
  return (
    <View style={isMine ? styles.mine : [styles.theirs, isWide && styles.wide]}>
      {isMine && body !== "" && <UserBubble text={body} />}
      {face && <ReplyBody face={face} onOpenSource={onOpenSource} />}
      {isDraft && <DraftCard text={draft} />}
      {note_id !== "" && <Note text="Saved to Curatorix" />}
      {offersClone && <GlowButton label="Draft as me" disabled={isBusy} onPress={onAcceptClone} />}
      {pending_mail && <MailButton staged={staged} mail={pending_mail} isBusy={isBusy} />}
      {pending_event && (
        <EventButton
          staged={staged}
          event={pending_event}
          accountEmail={accountEmail}
          isBusy={isBusy}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  theirs: { alignItems: "flex-start", gap: 8, width: "78%" },
  wide: { width: "100%" },
  mine: { alignItems: "flex-end", gap: 8, width: "100%" },
});
