import { useState } from "react";
import { useWindowDimensions } from "react-native";
import { keyboardHeight } from "../../../platform/keyboard";
import { useStore } from "../../../platform/store";
import { useRowPause } from "../../../ui/press-pause";

export type ChatFold = ReturnType<typeof useChatFold>;

/**
 * Whether a chat gives its room to the fight above it, on screens that are lower than this, and whether all
 * of it is open. Who reads or types while that changes is let finish: only a fight of their own, which must
 * not begin behind an open chat, closes it.
 */
export function useChatFold(leastHeight: number, isFighting: boolean) {
  const [isOpen, setOpen] = useState(false);
  const [wasFighting, setWasFighting] = useState(isFighting);
  if (isFighting !== wasFighting) {
    setWasFighting(isFighting);
    if (isFighting) setOpen(false);
  }
  // The second tap on what closes it still belongs to it.
  const isClosing = useRowPause(isOpen ? ["chat"] : []);

  const { height, fontScale } = useWindowDimensions();
  const isTyping = useStore(keyboardHeight) > 0;
  const isLow = height / fontScale < leastHeight;
  const [isFolded, setFolded] = useState(isLow);
  if (isLow !== isFolded && !isTyping && !isOpen && !isClosing) setFolded(isLow);
  return { isFolded, isOpen, isClosing, setOpen };
}
