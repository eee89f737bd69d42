/*
 * Shows one captured chat with a composer below it, and the suggestion sheet in between while that
 * is open. A single draft, looked up by device key and thread id, feeds both the sheet and the
 * composer, and both write to it through the same function. The loaded messages go to the list and
 * to the sheet, which also gets the means to load them again. Sending here means copying the
 * reply.
 */
import { useState } from "react";
import { useDraft } from "../../services/drafts";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { type ContactThread, fetchThreadMessages } from "../../services/writing/threads-client";
import { GlowPage } from "../../ui/glow/GlowPage";
import { InAppSuggestSheet } from "../suggest/InAppSuggestSheet";
import { useCopied } from "../use-copied";
import { ChatComposer } from "./ChatComposer";
import { ThreadMessages } from "./ThreadMessages";

interface ThreadChatScreenProps extends Session {
  thread: ContactThread;
  onBack: () => void;
  /** Starts with the suggestions open. */
  initialOpen?: boolean;
}

/** A captured chat, with a reply to write and to take along. */
export function ThreadChatScreen({
  thread,
  onBack,
  initialOpen = false,
  ...session
}: ThreadChatScreenProps) {
  // The key holds the device key and the thread id, so two chats never ask under the same key.
  const chat = useAnswer({
    queryKey: [session.deviceKey, "chat messages", thread.id],
    ask: () => fetchThreadMessages(session, thread.id),
    failed: "Could not load messages",
  });
  const messages = chat.answer ?? [];
  const { text: draft, type } = useDraft(session.deviceKey, "chat reply", thread.id);
  const [isSuggesting, setSuggesting] = useState(initialOpen);
  const { copied, copy, forgetCopy } = useCopied();

  // An empty name falls through just like a missing one: a contact name of "" with the title
  // "Team" gives "Team".
  const title = thread.contact_name || thread.title || "Chat";
  // Only the copy is trimmed, the field keeps its spaces. A draft of spaces alone gives "" and
  // cannot be sent.
  const reply = draft.trim();
  // Typing and inserting both withdraw the copied mark, or the hint would go on saying "Copied"
  // about an older text.
  const changeDraft = (text: string) => {
    forgetCopy();
    type(text);
  };
  const leave = () => (isSuggesting ? setSuggesting(false) : onBack());

  return (
    <GlowPage title={title} onBack={leave}>
      <ThreadMessages
        key={thread.id}
        messages={messages}
        isLoading={chat.isFirstLoad}
        error={chat.error}
      />
      {isSuggesting && (
        <InAppSuggestSheet
          {...session}
          draft={draft}
          messages={messages}
          loadMessages={chat.load}
          threadId={thread.id}
          appPackage={thread.app_package ?? ""}
          contactName={title}
          onInsert={changeDraft}
          onClose={() => setSuggesting(false)}
        />
      )}
      <ChatComposer
        value={draft}
        onChangeText={changeDraft}
        placeholder="Write a reply"
        hint={copied ? "Copied" : "Suggest uses this chat. It does not read the screen."}
        sendLabel="Copy"
        onSend={() => copy(reply)}
        canSend={reply !== ""}
        accessibilityLabel={`Reply to ${title}`}
      />
    </GlowPage>
  );
}
