import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Modal } from "../../../ui/dialog";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { HomeGlowFill } from "../../../ui/glow/HomeGlowFill";
import { useReduceMotion } from "../../../ui/reduce-motion";
import { ChatComposer } from "../../core/chat/ChatComposer";
import type { ChatFold } from "../../core/chat/use-chat-fold";
import { BattleChatScreen } from "./BattleChatScreen";
import { LatestLines } from "./LatestLines";
import type { WholeChatProps } from "./WholeChat";

interface DockChatProps extends WholeChatProps {
  fold: ChatFold;
  /** Other things to send. */
  children?: ReactNode;
}

/** What was said last in a fight, and a field to say more; all of it can take the whole screen. */
export function DockChat({ fold, children, ...whole }: DockChatProps) {
  const { chat, below } = whole;
  const { isOpen, setOpen } = fold;
  const close = () => setOpen(false);
  const lessMotion = useReduceMotion();
  return (
    <>
      <GlowButton
        label="See all"
        aria-label="See all messages"
        hitSlop={8}
        onPress={() => setOpen(true)}
        style={styles.all}
      />
      <LatestLines lines={chat.lines} below={below} />
      <ErrorNote error={chat.error} />
      <ChatComposer {...chat} label="Battle message" sendMark="↑" onSend={chat.send}>
        {children}
      </ChatComposer>
      <Modal visible={isOpen} animationType={lessMotion ? "none" : "slide"} onRequestClose={close}>
        <HomeGlowFill force />
        <BattleChatScreen {...whole} onClose={close} />
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({ all: { alignSelf: "flex-end", minHeight: 32 } });
