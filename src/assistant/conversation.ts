import { createStore } from "../platform/store";
import { whenDoneAfterAll } from "../services/doubts";
import { draftAt } from "../services/drafts";
import type { Session } from "../services/http/session";
import { keptByAccount } from "../services/kept";
import { createConnected } from "./connections/connected";

/** Where the user is in their talk with the assistant. It outlives the screen that shows it. */
export function createConversation() {
  const state = createStore({
    /** The task that is open: "" while the next message begins one, null until the latest has come. */
    threadId: null as string | null,
    /** The message that is on its way. */
    pendingText: "",
    isBusy: false,
    error: "",
  });
  const complain = (error: string) => state.change({ error });

  return {
    state,
    complain,
    /** What the assistant may use meanwhile. */
    connected: createConnected(),

    /** Until `settle` nothing else may begin. */
    begin: (pendingText = "") =>
      state.change({
        // The latest task comes too late now.
        threadId: state.get().threadId ?? "",
        isBusy: true,
        pendingText,
        error: "",
      }),
    /** Without words of its own it leaves those that came meanwhile. */
    settle: (error = "") =>
      state.change({ isBusy: false, pendingText: "", ...(error && { error }) }),

    /**
     * Should what has just been told as failed turn out to be done, it is done `again`: that harms nobody, and
     * brings all that shows in line.
     */
    againIfDone(failure: unknown, again: () => void): void {
      const { error } = state.get();
      void whenDoneAfterAll(failure, () => state.get().error === error, again);
    },

    /** Says what went wrong in a task, unless another one is open by now. */
    complainOf(threadId: string, error: string): void {
      if (state.get().threadId === threadId) complain(error);
    },
  };
}

export type Conversation = ReturnType<typeof createConversation>;

/** In which task the user was when the phone ended the app: what they were typing there is back, too. */
export const openTask = ({ apiBaseUrl, deviceKey }: Session) =>
  draftAt(deviceKey, "assistant task", apiBaseUrl);

/** Each account has one. */
export const conversationOf = keptByAccount((session) => {
  const conversation = createConversation();
  const { state } = conversation;
  const { get, type } = openTask(session);
  state.subscribe(() => {
    const { threadId } = state.get();
    if (threadId !== null && threadId !== get()) type(threadId);
  });
  return conversation;
});
