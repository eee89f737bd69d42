import { type ComponentProps, useState } from "react";
import { LatestLine } from "../../core/chat/LatestLine";
import { ZoneSheet } from "../../core/look/ZoneSheet";
import { useOnScreen } from "../../core/on-screen";
import { ZoneChat } from "./ZoneChat";

/** The chat in one row, where a fight needs the room. The rest opens in a sheet. */
export function FoldedChat(props: Omit<ComponentProps<typeof ZoneChat>, "isLow">) {
  const [isOpen, setOpen] = useState(false);
  const isOnScreen = useOnScreen();
  const close = () => setOpen(false);
  return (
    <>
      <LatestLine lines={props.chat.lines} onOpen={() => setOpen(true)} />
      <ZoneSheet visible={isOnScreen && isOpen} title="Chat" onClose={close}>
        <ZoneChat {...props} isLow={false} />
      </ZoneSheet>
    </>
  );
}
