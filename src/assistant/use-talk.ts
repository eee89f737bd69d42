import { useEffect, useRef, useState } from "react";
import type { Session } from "../services/http/session";
import { conversationOf } from "./conversation";
import { talkIn } from "./talk";

/** The account's conversation, opened for as long as a screen shows it. */
export function useTalk(session: Session) {
  const [talk] = useState(() => {
    const conversation = conversationOf(session);
    return { conversation, ...talkIn(conversation, session) };
  });
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    void talk.open();
    return () => {
      isShown.current = false;
      // Who comes back has read it already. What fails until then is news.
      talk.conversation.complain("");
    };
  }, [talk]);
  return { ...talk, isAwaited: () => isShown.current };
}
