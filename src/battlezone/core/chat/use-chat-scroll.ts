import { useEffect, useState } from "react";
import { useSteady } from "../../../platform/steady";
import { type ThreadScrollProps, useThreadScroll } from "../../../ui/use-thread-scroll";
import type { LiveChat } from "./use-live-chat";

/** How a live chat is scrolled, and sent to from where it shows. Nothing is drawn anew for it. */
export function useChatScroll(chat: LiveChat) {
  const { loadOlder, setReadingBack, send } = useSteady({
    loadOlder: chat.loadOlder,
    setReadingBack: chat.setReadingBack,
    send: chat.send,
  });
  const { scroll, tell } = useThreadScroll(loadOlder);
  useEffect(() => () => setReadingBack(false), [setReadingBack]);

  const [followed] = useState(
    (): ThreadScrollProps => ({
      ...scroll,
      onScroll(event) {
        scroll.onScroll?.(event);
        const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
        setReadingBack(contentSize.height - contentOffset.y > 2 * layoutMeasurement.height);
      },
    }),
  );
  return {
    scroll: followed,
    send() {
      send();
      tell({ kind: "sent" });
    },
  };
}
