/*
 * Loads the messages of one chat and tells whether they are loading, there, or failed. Each answer
 * is stored with the chat it was asked for, and is shown only while that is still the current one.
 */
import { useEffect, useState } from "react";
import { failureText } from "../../services/http/failure-text";
import { fetchThreadMessages, type ThreadMessage } from "../../services/writing/threads-client";

interface Loaded {
  /** The chat that was asked for. */
  chat: string;
  messages: ThreadMessage[];
  error: string;
}

/** The messages of a captured chat; those of the chat before never stand in for them. */
export function useThreadMessages(apiBaseUrl: string, deviceKey: string, threadId: string) {
  const chat = [apiBaseUrl, deviceKey, threadId].join("\n");
  const [loaded, setLoaded] = useState<Loaded>();

  useEffect(() => {
    // Belongs to one run of the effect. The cleanup clears it, so an answer that comes after a
    // switch or an unmount is dropped.
    let isLatest = true;
    const show = (answer: Loaded) => isLatest && setLoaded(answer);
    fetchThreadMessages(apiBaseUrl, deviceKey, threadId).then(
      (messages) => show({ chat, messages, error: "" }),
      (failure) =>
        show({ chat, messages: [], error: failureText(failure, "Could not load messages") }),
    );
    return () => {
      isLatest = false;
    };
  }, [chat, apiBaseUrl, deviceKey, threadId]);

  // Right after a switch the state still holds the former chat, so that very render already
  // reports loading, with no messages.
  const shown = loaded?.chat === chat ? loaded : null;
  return { isLoading: !shown, messages: shown?.messages ?? [], error: shown?.error ?? "" };
}
