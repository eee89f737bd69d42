import { useState } from "react";
import { LatestLine } from "../../core/chat/LatestLine";
import { useOnScreen } from "../../core/on-screen";
import { ChatSheet } from "./ChatSheet";
import type { WholeChatProps } from "./WholeChat";

/** The chat of a fight in one row: what was said last. The rest opens in a sheet. */
export function ChatRow(props: WholeChatProps) {
  const [isOpen, setOpen] = useState(false);
  const isOnScreen = useOnScreen();
  return (
    <>
      <LatestLine lines={props.chat.lines} onOpen={() => setOpen(true)} />
      <ChatSheet {...props} visible={isOnScreen && isOpen} onClose={() => setOpen(false)} />
    </>
  );
}
