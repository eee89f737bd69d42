import { useState } from "react";
import { useWindowDimensions } from "react-native";
import { keyboardHeight } from "../../../platform/keyboard";
import { useStore } from "../../../platform/store";

/**
 * Whether a chat gives its room to the fight above it, on screens that are lower than this. Who is typing
 * when that begins or ends is let finish.
 */
export function useChatFold(leastHeight: number): boolean {
  const { height, fontScale } = useWindowDimensions();
  const isTyping = useStore(keyboardHeight) > 0;
  const isLow = height / fontScale < leastHeight;
  const [isFolded, setFolded] = useState(isLow);
  if (isLow !== isFolded && !isTyping) setFolded(isLow);
  return isFolded;
}
