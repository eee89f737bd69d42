import type { LivePerson, LiveToken } from "../controls.types";
import type { World } from "../world";
import { setPublishRight, tokenFor } from "./seats";

/** Lets somebody into a live video room. `asked` is any address of this server. */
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
