import { useEffect } from "react";
import { useSteady } from "../../../platform/steady";
import { useThread } from "../../../ui/thread/use-thread";
import type { LiveChat } from "./use-live-chat";

/** The thread of a live chat, and sending to it from where it shows. */
export function useChatThread(chat: LiveChat) {
  const { setReadingBack } = useSteady({ setReadingBack: chat.setReadingBack });
  const thread = useThread(chat.loadOlder);
  const { place, tell } = thread;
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

  return {
    thread,
    send() {
      chat.send();
      tell({ kind: "sent" });
    },
  };
}
