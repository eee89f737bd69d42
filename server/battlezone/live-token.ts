import type { RequestContext } from "../http";
import type { World } from "../world";

interface LivePerson {
  /** As the records of people name them too. */
  identity: string;
  canPublish: boolean;
}

/** Without an address of a live video server the app stays out of the room's video. */
export const liveToken = (
  _context: RequestContext,
  _room: string,
  { identity, canPublish }: LivePerson,
) => ({ token: crypto.randomUUID(), url: "", identity, can_publish: canPublish });

/** Nobody is in a live room yet whose rights could change. */
export function setPublishRight(
  _world: World,
  _room: string,
  _identity: string,
  _canPublish: boolean,
): void {}
