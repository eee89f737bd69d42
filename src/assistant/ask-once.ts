import { createDeeds } from "../services/deeds";
import type { Session } from "../services/http/session";
import { keptByAccount } from "../services/kept";
import {
  type AssistantMessage,
  type AssistantTask,
  type AssistantThread,
  listThreads,
  readThread,
} from "./assistant-client";

/** The task in which a question would stand, if there is one. */
const questions = createDeeds<readonly AssistantThread[], AssistantThread>();

/** All that was asked in a task, or to begin one: an answer may be lost, and found later. */
const askedIn = keptByAccount(() => new Set<ReturnType<typeof questions>>());

interface Asking {
  /** The task that is open; "" while the question begins one. */
  threadId: string;
  /** What was said there before. */
  messages: readonly AssistantMessage[];
  /** The user's tasks, as far as they are known. */
  tasks?: readonly AssistantTask[];
  question: string;
  send: () => Promise<AssistantThread>;
  /** It stands in that task, whatever has told of it. */
  onAsked: (task: AssistantThread) => void;
}

/**
 * Asks the assistant, whose replies are paid for. After a lost answer the task is read before the same is
 * asked once more, also when the user tries again.
 */
export function askOnce(
  session: Session,
  { threadId, messages, tasks, question, send, onAsked }: Asking,
): Promise<AssistantThread> {
  /** Those that don't begin with this question. */
  const others = new Set(tasks?.map(({ id }) => id));
  async function look(): Promise<AssistantThread[]> {
    if (threadId) return [await readThread(session, threadId)];
    const now = await listThreads(session);
    // Another phone may have begun a later one.
    const begun = (tasks ? now : now.slice(0, 1)).filter(({ id }) => !others.has(id));
    const read = await Promise.all(begun.map(({ id }) => readThread(session, id)));
    for (const { id } of read) others.add(id);
    return read;
  }
  const asked = questions(session, threadId, question);
  askedIn(session, threadId).add(asked);
  return asked.once({
    what: question,
    before: () => (threadId || tasks ? [] : undefined),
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
    onDone: onAsked,
  });
}

/** Takes a task as it is told now: a question whose answer was lost may stand in it. */
export function hearTask(session: Session, task: AssistantThread): void {
  for (const asked of askedIn(session, task.id)) asked.hear([task]);
}

/** Looks whether a question has begun a task, if its answer was lost. */
export async function findBegunTask(session: Session): Promise<void> {
  await Promise.all([...askedIn(session, "")].map((asked) => asked.settle()));
}
