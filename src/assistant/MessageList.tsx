/*
 * Chooses what fills the middle of the talk: the messages, a wheel while a task opens, or starters
 * for a new one. The choice rests on the conversation's store, the task from the parent and the
 * error. Messages then draws the rows, adds the question that is still under way at the end, and
 * keeps that end in sight. Chips in either place send their text or fill the field through the
 * same two callbacks.
 */
import { useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "../platform/store";
import type { Session } from "../services/http/session";
import { DsLoadingWheel } from "../ui/ds/DsLoadingWheel";
import { glowLook, glowText } from "../ui/glow/glow-look";
import { KeyboardScrollView } from "../ui/keyboard/KeyboardScrollView";
import { Text } from "../ui/text";
import { LongThread } from "../ui/thread/LongThread";
import { useThread } from "../ui/thread/use-thread";
import type { AssistantThread } from "./assistant-client";
import type { Conversation } from "./conversation";
import { MessageRow, type MessageRowProps } from "./messages/MessageRow";
import { SuggestionChips } from "./messages/SuggestionChips";
import { TypingBubble } from "./messages/TypingBubble";
import { UserBubble } from "./messages/UserBubble";
import { ASSISTANT_STARTERS } from "./starters";

interface MessageListProps
  extends Pick<MessageRowProps, "accountEmail" | "onOpenSource" | "onAcceptClone" | "onChange"> {
  session: Session;
  conversation: Conversation;
  /** The open one; missing while the next message begins one. */
  task?: AssistantThread;
  /** Why it can't be opened, or what else has failed; "" for nothing. */
  error: string;
  onSend: (text: string) => void;
  onFill: (text: string) => void;
}

/** What has been said in the open task, or what a new one could begin with. */
export function MessageList({ error, onSend, onFill, ...talk }: MessageListProps) {
  const { threadId, pendingText, isBusy } = useStore(talk.conversation.state);
  const chips = { isBusy, onSend, onFill };
  // A pending text is enough by itself, so the first question of a new task shows before there is
  // a task to hold it.
  if (talk.task?.messages.length || pendingText) return <Messages chips={chips} {...talk} />;
  // What a new task could begin with would go into the open one, or make way for the latest.
  if (threadId ? !talk.task : threadId === null && !error) {
    // An id without its task leads here, and so does null without an error. If an id's task fails
    // to open, the list stays empty and the starters stay away. Null with an error, or "" for a
    // new task, goes on to the starters.
    return <View style={styles.list}>{!error && <DsLoadingWheel onGlow label="Opening" />}</View>;
  }
  return (
    <KeyboardScrollView style={styles.list} contentContainerStyle={styles.content}>
      <View style={styles.hint}>
        <Text style={glowText.line}>Ask about a save, or tell me to draft a note.</Text>
      </View>
      <SuggestionChips chips={ASSISTANT_STARTERS} centred {...chips} />
    </KeyboardScrollView>
  );
}

interface MessagesProps extends Omit<MessageListProps, "error" | "onSend" | "onFill"> {
  chips: Pick<MessageListProps, "onSend" | "onFill"> & { isBusy: boolean };
}

function Messages({ conversation, task, session, chips, ...row }: MessagesProps) {
  const { pendingText, isBusy } = useStore(conversation.state);
  // The defaults serve a first question that has no task yet: there are no rows, only the pending
  // text and the typing bubble.
  const { id: threadId = "", messages = [], clone_accepted: cloneAccepted = false } = task ?? {};
  const thread = useThread(allLoaded);
  const { tell } = thread;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them brings the end into sight
  useLayoutEffect(() => {
    // Runs on mount, when another task opens, and when a pending text comes or goes. As a layout
    // effect it does so before the new content is painted.
    tell({ kind: "sent" });
  }, [tell, threadId, pendingText]);

  // Suggestions stand under the latest reply only, and not while a question is pending. With user,
  // assistant, user, assistant, that is the fourth message. The rows find it by identity, which
  // works because it is taken from the same array.
  const lastReply = messages.filter(({ role }) => role === "assistant").at(-1);
  return (
    <LongThread
      thread={thread}
      lines={messages}
      gap={12}
      style={styles.list}
      contentContainerStyle={styles.content}
      end={
        pendingText !== "" && (
          <>
            <UserBubble text={pendingText} />
            <TypingBubble />
          </>
        )
      }
    >
      {(message) => (
        <View style={styles.row}>
          <MessageRow
            {...session}
            {...row}
            conversation={conversation}
            message={message}
            threadId={threadId}
            cloneAccepted={cloneAccepted}
            isBusy={isBusy}
          />
          {message === lastReply && !pendingText && (
            <SuggestionChips chips={message.suggestions} {...chips} />
          )}
        </View>
      )}
    </LongThread>
  );
}

/** The server tells a task as a whole. */
const allLoaded = () => {};

/**
 * flexGrow with flex-end sets a short talk at the bottom of the list, next to the field, while a
 * longer one grows past the screen and scrolls.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { gap: 12 },
  hint: { ...glowLook.plate, alignSelf: "center" },
  content: {
    flexGrow: 1,
    justifyContent: "flex-end",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
});
