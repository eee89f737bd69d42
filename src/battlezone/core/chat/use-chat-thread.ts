import { useEffect } from "react";
import { useSteady } from "../../../platform/steady";
import { type Thread, useThread } from "../../../ui/thread/use-thread";
import type { LiveChat } from "./use-live-chat";

/** The thread of a live chat, whose older lines stay only as long as somebody reads back. */
export function useChatThread(chat: LiveChat): Thread {
  const { setReadingBack } = useSteady({ setReadingBack: chat.setReadingBack });
  const thread = useThread(chat.loadOlder);
  const { place } = thread;
  useEffect(() => {
    const stop = place.subscribe(() => {
      const { toEnd, height } = place.get();
      setReadingBack(toEnd > height);
    });
    return () => {
      stop();
      setReadingBack(false);
    };
  }, [place, setReadingBack]);
  return thread;
}
