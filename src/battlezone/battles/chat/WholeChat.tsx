import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../../../platform/keyboard";
import { useStore } from "../../../platform/store";
import { ChatComposer } from "../../core/chat/ChatComposer";
import { useChatScroll } from "../../core/chat/use-chat-scroll";
import type { LiveChat } from "../../core/chat/use-live-chat";
import { ChatThread } from "./ChatThread";

export interface WholeChatProps {
  chat: LiveChat;
  /** Nobody's for who isn't among the people of the fight. */
  youId: string | undefined;
}

/** All that has been said in a fight, and a field to say more, at the foot of the screen. */
export function WholeChat({ chat, youId }: WholeChatProps) {
  const { bottom } = useSafeAreaInsets();
  const isTyping = useStore(keyboardHeight) > 0;
  const { scroll, send } = useChatScroll(chat);
  return (
    <>
      <ChatThread
        lines={chat.lines}
        isLoading={chat.isLoading}
        error={chat.error}
        youId={youId}
        scroll={scroll}
      />
      <View style={[styles.foot, { paddingBottom: isTyping ? GAP : Math.max(bottom, GAP) }]}>
        <ChatComposer {...chat} label="Battle message" sendMark="Send" onSend={send} />
      </View>
    </>
  );
}

const GAP = 12;

const styles = StyleSheet.create({ foot: { paddingHorizontal: 12, paddingTop: 8 } });
