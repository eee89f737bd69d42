import type { LivePerson, LiveToken } from "../controls.types";
import { type RequestContext, worldOf } from "../http";
import type { World } from "../world";
import { setPublishRight, tokenFor } from "./seats";

/** Lets somebody into a live video room: what a `token/` call of the room answers. */
export const liveToken = (context: RequestContext, room: string, person: LivePerson): LiveToken =>
  openLiveRoom(worldOf(context), context.req.url, room, person);

/** `asked` is any address of this server. */
export function openLiveRoom(
  world: World,
  asked: string,
  room: string,
  { identity, canPublish }: LivePerson,
): LiveToken {
  const token = tokenFor(world, setPublishRight(world, room, identity, canPublish));
  const url = new URL("/live", asked);
  url.protocol = url.protocol.replace("http", "ws");
  return { token, url: url.href, identity, can_publish: canPublish };
}
