import type { Session } from "../services/http/session";
import {
  changeAnswer,
  keptAnswer,
  type ServerKey,
  showMade,
  writeNow,
} from "../services/server-data/changes";
import { withNews } from "../services/server-data/news";
import { serverData } from "../services/server-data/server-data";
import { findBegunTask, hearTask } from "./ask-once";
import {
  type AssistantTask,
  type AssistantThread,
  listThreads,
  readThread,
} from "./assistant-client";

const topic = ({ deviceKey }: Session) => [deviceKey, "assistant"] as const;

interface Question<Answer> {
  queryKey: ServerKey;
  ask: () => Promise<Answer>;
}

/** The user's tasks, the latest first. */
export const taskList = (session: Session): Question<AssistantTask[]> => ({
  queryKey: [...topic(session), "tasks"],
  async ask() {
    const tasks = await listThreads(session);
    findBegunTask(session).catch(() => {});
    return tasks;
  },
});

/** One task, with all that was said in it. */
export const wholeTask = (session: Session, id: string): Question<AssistantThread> => ({
  queryKey: [...topic(session), "task", id],
  async ask() {
    const task = await readThread(session, id);
    hearTask(session, task);
    return task;
  },
});

/** Has the server tell it now, for every screen that shows it. */
export const askFor = <Answer>({ queryKey, ask }: Question<Answer>): Promise<Answer> =>
  serverData.fetchQuery({
    queryKey,
    queryFn: () => withNews(queryKey, ask),
  });

/** Nobody waits any more for what is on its way: for a task, or for all of them. */
export const stopAsking = (session: Session, id?: string): void =>
  void serverData.cancelQueries({
    queryKey: id === undefined ? topic(session) : wholeTask(session, id).queryKey,
  });

/** What the server has told of it, if it has. */
export const known = <Answer>({ queryKey }: Question<Answer>): Answer | undefined =>
  keptAnswer<Answer>(queryKey);

export const changeTask = (
  session: Session,
  id: string,
  change: (task: AssistantThread) => AssistantThread,
): void => changeAnswer(wholeTask(session, id).queryKey, change);

/** Says something in a task, or in a new one, and shows it as that has left it. */
export async function sayIn(
  session: Session,
  id: string,
  say: () => Promise<AssistantThread>,
): Promise<AssistantThread> {
  if (id) return writeNow(wholeTask(session, id).queryKey, say);
  const task = await say();
  showNewTask(session, task);
  return task;
}

export const showNewTask = (session: Session, task: AssistantThread): void =>
  showMade(wholeTask(session, task.id).queryKey, task);

export const moveToFront = (session: Session, { id, title }: AssistantTask): void =>
  changeAnswer<AssistantTask[]>(taskList(session).queryKey, (tasks) => [
    { id, title },
    ...tasks.filter((task) => task.id !== id),
  ]);
