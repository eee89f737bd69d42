import { type Account, accountStateOf } from "../accounts";
import type { World } from "../world";
import type { Answer } from "./answer";
import { TASKS } from "./tasks.seeds";

export interface Message extends Answer {
  id: string;
  role: "user" | "assistant";
}

/** What the user and the assistant have said about one thing, the oldest first. */
export interface Task {
  id: string;
  title: string;
  messages: Message[];
}

/** The tasks of an account, the latest first. */
export const tasksOf = accountStateOf(({ id: owner }): Task[] =>
  (TASKS[owner] ?? []).map(({ title, messages }, index) => ({
    id: `${owner}-task-${index + 1}`,
    title,
    messages: messages.map((message, at) => ({
      id: `${owner}-message-${index + 1}-${at + 1}`,
      role: at % 2 ? "assistant" : "user",
      ...structuredClone(message),
    })),
  })),
);

/** Says something in a task, which is the latest from now on; in a new one when there is none. */
export function say(
  world: World,
  account: Account,
  taskId: string,
  role: Message["role"],
  answer: Answer,
): Task {
  const tasks = tasksOf(world, account);
  const at = tasks.findIndex(({ id }) => id === taskId);
  const [task = { id: crypto.randomUUID(), title: "", messages: [] }] =
    at < 0 ? [] : tasks.splice(at, 1);
  task.messages.push({ id: crypto.randomUUID(), role, ...answer });
  tasks.unshift(task);
  return task;
}
