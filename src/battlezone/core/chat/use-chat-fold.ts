import { useState } from "react";
import { useWindowDimensions } from "react-native";
import { keyboardHeight } from "../../../platform/keyboard";
import { useStore } from "../../../platform/store";
import { usePageHeight } from "../../../ui/use-page-height";

export type ChatFold = ReturnType<typeof useChatFold>;

/**
 * Whether a chat gives its room to the fight above it, on pages that are lower than this, and whether all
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

  const height = usePageHeight();
  const { fontScale } = useWindowDimensions();
  const isTyping = useStore(keyboardHeight) > 0;
  const isLow = height / fontScale < leastHeight;
  const [isFolded, setFolded] = useState(isLow);
  if (isLow !== isFolded && !isTyping && !isOpen) setFolded(isLow);
  return { isFolded, isOpen, setOpen };
}
