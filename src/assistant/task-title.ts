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
  // By whole characters: half of an emoji would show as a box.
  const question = [...(asked?.body.trim() ?? "")].slice(0, LONGEST).join("");
  return listed || question || "Task";
}
