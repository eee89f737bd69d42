import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useStore } from "../platform/store";
import type { Session } from "../services/http/session";
import { useAnswer } from "../services/server-data/use-answer";
import { conversationOf } from "./conversation";
import { talkIn } from "./talk";
import { stopAsking, taskList, wholeTask } from "./tasks";

/** What has just been told isn't asked for once more. */
const JUST_NOW_MS = 2000;

/** The account's conversation, opened for as long as a screen shows it. */
export function useTalk(session: Session) {
  const [talk] = useState(() => {
    const conversation = conversationOf(session);
    return { conversation, ...talkIn(conversation, session) };
  });
  const { threadId, isBusy, error } = useStore(talk.conversation.state);
  const tasks = useAnswer({
    ...taskList(session),
    failed: "Could not load your tasks.",
  });
  const { answer: task, error: taskError } = useAnswer({
    ...wholeTask(session, threadId ?? ""),
    // A question is answered with the whole task.
    enabled: !!threadId && !isBusy,
    staleTime: JUST_NOW_MS,
    failed: "Could not open Assistant.",
  });
  const isOpen = useRef(false);
  const isShown = () => isOpen.current;
  useEffect(() => {
    isOpen.current = true;
    void talk.open(() => isOpen.current);
    return () => {
      isOpen.current = false;
      // Who comes back has read it already. What fails until then is news.
      talk.conversation.complain("");
      // The next opening asks anew, however long this one would still wait.
      if (!talk.conversation.state.get().isBusy) stopAsking(session);
    };
  }, [talk, session]);
  // What kept it from opening has passed.
  const canOpen = threadId === null && tasks.answer !== undefined && !tasks.hasFailed;
  const openAtLast = useEffectEvent(() => {
    if (error) void talk.open(isShown);
  });
  useEffect(() => {
    if (canOpen) openAtLast();
  }, [canOpen]);
  return { ...talk, tasks, task, error: error || (task ? "" : taskError), isShown };
}
