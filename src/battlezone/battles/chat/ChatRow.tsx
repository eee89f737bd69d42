import { LatestLine } from "../../core/chat/LatestLine";
import type { ChatFold } from "../../core/chat/use-chat-fold";
import { ChatSheet } from "./ChatSheet";
import type { WholeChatProps } from "./WholeChat";

/** The chat of a fight in one row: what was said last. The rest opens in a sheet. */
export function ChatRow({ fold, ...whole }: WholeChatProps & { fold: ChatFold }) {
  const { isOpen, setOpen } = fold;
  return (
    <>
      <LatestLine lines={whole.chat.lines} onOpen={() => setOpen(true)} />
      <ChatSheet {...whole} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}
