import { beginningOf } from "../words/letters";
import type { AssistantMessage, AssistantTask } from "./assistant-client";

const LONGEST = 80;

/** What a task is called once the user leaves it: nothing when there is nothing in it to return to. */
export function taskTitle(
  threadId: string,
  tasks: readonly AssistantTask[],
  messages: readonly Pick<AssistantMessage, "role" | "body" | "draft">[],
): string {
  if (!messages.some(({ body, draft }) => body || draft)) return "";
  const listed = tasks.find(({ id }) => id === threadId)?.title.trim();
  const asked = messages.find(({ role, body }) => role === "user" && body.trim());
  const question = beginningOf(asked?.body.trim() ?? "", LONGEST);
  return listed || question || "Task";
}
