import { createStore } from "../platform/store";
import type { AssistantMessage, AssistantTask, AssistantThread } from "./assistant-client";

/** What the user and the assistant are talking about. It outlives the screen that shows it. */
export function createConversation() {
  const state = createStore({
    /** The latest first. */
    tasks: [] as AssistantTask[],
    /** The task that is open; "" while the next message begins one. */
    threadId: "",
    messages: [] as AssistantMessage[],
    cloneAccepted: false,
    /** The message that is on its way. */
    pendingText: "",
    isBusy: false,
    error: "",
  });
  return {
    state,
    complain: (error: string) => state.change({ error }),

    /** Shows a task as the server has just told it. */
    apply({ id, clone_accepted, messages }: AssistantThread): void {
      state.change({ threadId: id, cloneAccepted: clone_accepted, messages });
    },

    /** Shows a message that has changed, unless another task is open by now. */
    replaceMessage(threadId: string, message: AssistantMessage): void {
      const { messages, threadId: open } = state.get();
      if (open !== threadId) return;
      state.change({ messages: messages.map((old) => (old.id === message.id ? message : old)) });
    },
  };
}

export type Conversation = ReturnType<typeof createConversation>;
