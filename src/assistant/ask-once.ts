import { createDeeds } from "../services/deeds";
import type { Session } from "../services/http/session";
import { type AssistantThread, listThreads, readThread } from "./assistant-client";
import type { Conversation } from "./conversation";

/** The task in which a question would stand, if there is one. */
const questions = createDeeds<readonly AssistantThread[], AssistantThread>();

/**
 * Asks the assistant, whose replies are paid for. After a lost answer the task is read before the same is
 * asked once more, also when the user tries again.
 */
export function askOnce(
  session: Session,
  { threadId, messages, cloneAccepted, tasks, listing }: ReturnType<Conversation["state"]["get"]>,
  question: string,
  send: () => Promise<AssistantThread>,
): Promise<AssistantThread> {
  async function look(): Promise<AssistantThread[]> {
    if (threadId) return [await readThread(session, threadId)];
    const [latest] = await listThreads(session);
    const isNew = latest && tasks.every(({ id }) => id !== latest.id);
    return isNew ? [await readThread(session, latest.id)] : [];
  }
  const asked = questions(session, threadId, question);
  // A question that shows by now, and is asked again, is another one.
  asked.hear([{ id: threadId, title: "", clone_accepted: cloneAccepted, messages }]);
  return asked.once({
    what: question,
    before: () => (threadId || listing === "done" ? [] : undefined),
    look,
    send,
    find(now, before) {
      const known = [...messages, ...before.flatMap((task) => task.messages)];
      const isAsked = (task: AssistantThread) =>
        task.messages.some(
          ({ id, role, body }) =>
            role === "user" && body.trim() === question && known.every((old) => old.id !== id),
        );
      return now.find(isAsked) ?? null;
    },
  });
}
