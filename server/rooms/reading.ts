import { type Account, accountStateOf } from "../accounts";
import { MINUTE, SECOND } from "../clock";
import type { World } from "../world";
import type { Member, Room } from "./room";

/** For so long after a look into a room, whoever reads its posts is still there. */
const VISIT = MINUTE;
/** So many readings within so short a time come from an open thread alone. */
const READINGS = 3;
const SHORT = 10 * SECOND;

/** When each account has lately read the posts of one room, and of no other since. */
const latelyRead = accountStateOf(() => ({ roomId: "", times: [] as number[] }));

/** Posts are also read for the previews of many rooms: only who is in a room has seen what is new. */
export function noteReading(world: World, account: Account, room: Room, member: Member): void {
  const now = world.clock.now();
  const lately = latelyRead(world, account);
  const before = lately.roomId === room.id ? lately.times : [];
  lately.roomId = room.id;
  lately.times = [now, ...before].slice(0, READINGS);

  const staysOpen = lately.times.length === READINGS && now - lately.times[READINGS - 1] <= SHORT;
  if (staysOpen || now - Date.parse(member.seen_at) <= VISIT) {
    member.seen_at = world.clock.isoNow();
  }
}
