import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../../../platform/keyboard";
import { useSteady } from "../../../platform/steady";
import { useStore } from "../../../platform/store";
import { GlowHeader } from "../../../ui/glow/GlowHeader";
import { KeyboardSheet } from "../../../ui/KeyboardSheet";
import { useOpeningPause } from "../../../ui/press-pause";
import { useThreadScroll } from "../../../ui/use-thread-scroll";
import { ChatComposer } from "./ChatComposer";
import { ChatThread } from "./ChatThread";
import type { BattleChatState } from "./use-battle-chat";

interface BattleChatScreenProps {
  chat: BattleChatState;
  /** Nobody's for who isn't among the people of the fight. */
  youId: string | undefined;
  onClose: () => void;
}

/** All that has been said in a fight. */
export function BattleChatScreen({ chat, youId, onClose }: BattleChatScreenProps) {
  const { top, bottom } = useSafeAreaInsets();
  const isTyping = useStore(keyboardHeight) > 0;
  const isResting = useOpeningPause("chat");
  const { setReadingBack, loadOlder } = useSteady({
    setReadingBack: chat.setReadingBack,
    loadOlder: chat.loadOlder,
  });
  const { scroll, tell } = useThreadScroll(loadOlder);
  useEffect(() => () => setReadingBack(false), [setReadingBack]);

  return (
    <KeyboardSheet
      style={[styles.page, { paddingTop: top, pointerEvents: isResting ? "none" : "auto" }]}
    >
      <GlowHeader title="Chat" backLabel="Close" onBack={onClose} />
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
          sendMark="Send"
          onSend={() => {
            chat.send();
            tell({ kind: "sent" });
          }}
        />
      </View>
    </KeyboardSheet>
  );
}

const GAP = 12;

const styles = StyleSheet.create({
  page: { flex: 1 },
  foot: { paddingHorizontal: 12, paddingTop: 8 },
});
