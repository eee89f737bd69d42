import { createStore } from "../platform/store";
import { keptByAccount } from "../services/kept";
import type { AssistantMessage, AssistantTask, AssistantThread } from "./assistant-client";
import { createConnected } from "./connections/connected";

/** What the user and the assistant are talking about. It outlives the screen that shows it. */
export function createConversation() {
  const state = createStore({
    /** The latest first. */
    tasks: [] as AssistantTask[],
    /** Whether the server has told them. */
    listing: "waiting" as "waiting" | "failed" | "done",
    /** The task that is open; "" while the next message begins one. */
    threadId: "",
    messages: [] as AssistantMessage[],
    cloneAccepted: false,
    /** The message that is on its way. */
    pendingText: "",
    isBusy: false,
    error: "",
  });
  let turn = 0;
  const complain = (error: string) => state.change({ error });

  return {
    state,
    complain,
    /** What the assistant may use meanwhile. */
    connected: createConnected(),

    /** Another one as soon as something is opened or sent: a task that was asked for before is late. */
    turn: () => turn,

    /** Until `settle` nothing else may begin. */
    begin(pendingText = ""): void {
      turn += 1;
      state.change({ isBusy: true, pendingText, error: "" });
    },
    /** Without words of its own it leaves those that came meanwhile. */
    settle: (error = "") =>
      state.change({ isBusy: false, pendingText: "", ...(error && { error }) }),

    /** Shows a task as the server has just told it. */
    apply({ id, clone_accepted, messages }: AssistantThread): void {
      turn += 1;
      state.change({
        threadId: id,
        cloneAccepted: clone_accepted,
        messages: withKnown(state.get().messages, messages),
        // It must not show twice, not even for a moment.
        pendingText: "",
      });
    },

    /** The next message begins a task. */
    leaveTask(): void {
      turn += 1;
      state.change({
        threadId: "",
        messages: [],
        cloneAccepted: false,
        pendingText: "",
        error: "",
      });
    },

    moveToFront({ id, title }: AssistantTask): void {
      const others = state.get().tasks.filter((task) => task.id !== id);
      state.change({ tasks: [{ id, title }, ...others] });
    },

    /** Shows a message that has changed, unless another task is open by now. */
    replaceMessage(threadId: string, message: AssistantMessage): void {
      const { messages, threadId: open } = state.get();
      if (open !== threadId) return;
      state.change({ messages: messages.map((old) => (old.id === message.id ? message : old)) });
    },

    /** Says what went wrong in a task, unless another one is open by now. */
    complainOf(threadId: string, error: string): void {
      if (state.get().threadId === threadId) complain(error);
    },
  };
}

/** The messages told, each the same object as before if it hasn't changed: only news are drawn. */
function withKnown(known: AssistantMessage[], told: AssistantMessage[]): AssistantMessage[] {
  const before = new Map(known.map((message) => [message.id, message]));
  return told.map((message) => {
    const old = before.get(message.id);
    return old && JSON.stringify(old) === JSON.stringify(message) ? old : message;
  });
}

export type Conversation = ReturnType<typeof createConversation>;

/** Each account has one. */
export const conversationOf = keptByAccount(createConversation);
