import type { ReactNode } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../../../platform/keyboard";
import { useStore } from "../../../platform/store";
import { Dock } from "../../../ui/glow/Dock";
import { ChatComposer } from "../../core/chat/ChatComposer";
import { useChatThread } from "../../core/chat/use-chat-thread";
import type { LiveChat } from "../../core/chat/use-live-chat";
import type { ChatLine } from "../../core/clients/chat-lines";
import { ChatThread } from "./ChatThread";

export interface WholeChatProps {
  chat: LiveChat;
  /** Nobody's for who isn't among the people of the fight. */
  youId: string | undefined;
  /** Stands below what somebody else said. */
  below?: (line: ChatLine) => ReactNode;
}

/** All that has been said in a fight, and a field to say more, at the foot of the screen. */
export function WholeChat({ chat, youId, below }: WholeChatProps) {
  const thread = useChatThread(chat);
  // It shows in a dialog, which reaches beneath the phone's own bar.
  const { bottom } = useSafeAreaInsets();
  const isTyping = useStore(keyboardHeight) > 0;
  return (
    <>
      <ChatThread
        lines={chat.lines}
        isLoading={chat.isLoading}
        error={chat.error}
        youId={youId}
        below={below}
        thread={thread}
      />
      <View style={{ paddingBottom: isTyping ? 0 : bottom }}>
        <Dock space={12}>
          <ChatComposer {...chat} label="Battle message" sendMark="Send" onSend={chat.send} />
        </Dock>
      </View>
    </>
  );
}
