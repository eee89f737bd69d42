import { useLayoutEffect, useState } from "react";
import { useSteady } from "../platform/steady";
import { type TellThread, useThreadScroll } from "../ui/use-thread-scroll";
import type { AssistantMessage } from "./assistant-client";

/** How many messages are drawn at first, and how many more with each look further back. */
const STEP = 30;

/** The latest messages of a task that may have hundreds, and those before as the user scrolls to them. */
export function useNearMessages(
  threadId: string,
  messages: readonly AssistantMessage[],
  /** On its way. */
  pendingText: string,
) {
  const latest = { threadId, from: Math.max(0, messages.length - STEP) };
  const [reach, setReach] = useState(latest);
  const { from } = reach.threadId === threadId ? reach : latest;
  if (reach.threadId !== threadId) setReach(latest);

  const { lookBack } = useSteady({
    lookBack(tell: TellThread) {
      if (from === 0) return;
      tell({ kind: "older posts added" });
      setReach({ threadId, from: Math.max(0, from - STEP) });
    },
  });
  const { scroll, tell } = useThreadScroll(lookBack);

  const newestId = messages.at(-1)?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them brings the end into sight
  useLayoutEffect(() => {
    tell({ kind: "sent" });
  }, [tell, threadId, newestId, pendingText]);

  return { near: messages.slice(from), scroll };
}
