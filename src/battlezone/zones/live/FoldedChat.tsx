import type { ComponentProps } from "react";
import { LatestLine } from "../../core/chat/LatestLine";
import type { ChatFold } from "../../core/chat/use-chat-fold";
import { ZoneSheet } from "../../core/look/ZoneSheet";
import { ZoneChat } from "./ZoneChat";

interface FoldedChatProps extends Omit<ComponentProps<typeof ZoneChat>, "isLow"> {
  fold: ChatFold;
}

/** The chat in one row, where a fight needs the room. The rest opens in a sheet. */
export function FoldedChat({ fold, ...whole }: FoldedChatProps) {
  const { isOpen, setOpen } = fold;
  const close = () => setOpen(false);
  return (
    <>
      <LatestLine lines={whole.chat.lines} onOpen={() => setOpen(true)} />
      <ZoneSheet visible={isOpen} title="Chat" onClose={close}>
        <ZoneChat {...whole} isLow={false} />
      </ZoneSheet>
    </>
  );
}
