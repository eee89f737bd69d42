import { createQueue } from "../../platform/queue";
import type { Session } from "../../services/http/session";

const queues = new Map<string, ReturnType<typeof createQueue>>();

/**
 * Joins and leaves of one zone take turns, whichever screen asks for them: a leave that was sent on the
 * way out must not arrive after the next join.
 */
export function inZoneTurn<T>(
  { deviceKey }: Session,
  zoneId: string,
  job: () => Promise<T>,
): Promise<T> {
  const key = JSON.stringify([deviceKey, zoneId]);
  const queue = queues.get(key) ?? createQueue();
  queues.set(key, queue);
  return queue(job);
}
