import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../../../platform/keyboard";
import { useSteady } from "../../../platform/steady";
import { useStore } from "../../../platform/store";
import { useThreadScroll } from "../../../ui/use-thread-scroll";
import { ChatComposer } from "../../core/chat/ChatComposer";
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
  const { setReadingBack, loadOlder } = useSteady({
    setReadingBack: chat.setReadingBack,
    loadOlder: chat.loadOlder,
  });
  const { scroll, tell } = useThreadScroll(loadOlder);
  useEffect(() => () => setReadingBack(false), [setReadingBack]);

  return (
    <>
      <ChatThread
        lines={chat.lines}
        isLoading={chat.isLoading}
        error={chat.error}
        youId={youId}
        scroll={scroll}
        onReadBack={setReadingBack}
      />
      <View style={[styles.foot, { paddingBottom: isTyping ? GAP : Math.max(bottom, GAP) }]}>
        <ChatComposer
          {...chat}
          label="Battle message"
          sendMark="Send"
          onSend={() => {
            chat.send();
            tell({ kind: "sent" });
          }}
        />
      </View>
    </>
  );
}

const GAP = 12;

const styles = StyleSheet.create({ foot: { paddingHorizontal: 12, paddingTop: 8 } });
