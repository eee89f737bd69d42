import { Dock } from "../../../ui/glow/Dock";
import { ChatComposer } from "../../core/chat/ChatComposer";
import { useChatThread } from "../../core/chat/use-chat-thread";
import type { LiveChat } from "../../core/chat/use-live-chat";
import { ChatThread } from "./ChatThread";

export interface WholeChatProps {
  chat: LiveChat;
  /** Nobody's for who isn't among the people of the fight. */
  youId: string | undefined;
}

/** All that has been said in a fight, and a field to say more, at the foot of the screen. */
export function WholeChat({ chat, youId }: WholeChatProps) {
  const { thread, send } = useChatThread(chat);
  return (
    <>
      <ChatThread
        lines={chat.lines}
        isLoading={chat.isLoading}
        error={chat.error}
        youId={youId}
        thread={thread}
      />
      <Dock space={12}>
        <ChatComposer {...chat} label="Battle message" sendMark="Send" onSend={send} />
      </Dock>
    </>
  );
}
