import type { ContactThread } from "../../services/writing/threads-client";
import { WRITER_APP_PACKAGE } from "../app-packages";
import type { WriterFace } from "../writer-face";
import { isSuggestPerson, personLabel, threadName } from "./suggest-people";
import { WRITER_OPERATIONS } from "./writer-operations";

interface Operation {
  id: string;
  label: string;
  /** The name of a writer icon. */
  icon: string;
  /** When it was last used. */
  at: string | null;
}

/** Something that the user did lately: with a tool of the writer, or for a person. */
export type RecentOperation =
  | (Operation & { kind: "writer"; face: WriterFace; detail: string })
  | (Operation & { kind: "suggest"; person: string; threadId: string });

/** The writer's operation that a captured chat stands for, if any. */
function recentOperationFor(thread: ContactThread) {
  if (thread.app_package?.trim() !== WRITER_APP_PACKAGE) return null;
  return WRITER_OPERATIONS.get(threadName(thread).toLowerCase()) ?? null;
}

/** Every use of a writer tool, and the latest person, newest first. */
export function collectRecentOperations(threads: readonly ContactThread[]): RecentOperation[] {
  const recent: RecentOperation[] = [];
  let latest: ContactThread | undefined;
  for (const thread of threads) {
    const operation = recentOperationFor(thread);
    if (operation) {
      recent.push({ ...operation, kind: "writer", id: thread.id, at: thread.last_active_at });
    } else if (isSuggestPerson(thread) && (!latest || isLater(thread, latest))) {
      latest = thread;
    }
  }
  if (latest) {
    recent.push({
      id: `suggest:${latest.id}`,
      kind: "suggest",
      label: "Suggest",
      icon: "chats",
      person: personLabel(latest),
      threadId: latest.id,
      at: latest.last_active_at,
    });
  }
  return recent.sort((a, b) => activityMs(b.at) - activityMs(a.at));
}

const isLater = (thread: ContactThread, other: ContactThread) =>
  activityMs(thread.last_active_at) > activityMs(other.last_active_at);

/** A date-time text as milliseconds; 0 when there is none that can be read. */
const activityMs = (text: string | null): number => Date.parse(text ?? "") || 0;
