import type { PushMessage } from "../../platform/messaging.types";
import { hearOf } from "../../services/http/just-told";
import { markRoomsChanged, reloadLists } from "../../services/server-data/changes";
import { noticeField } from "./notice-opens";

const OF_FRIENDS = ["friends", "friend requests", "people search", "receivers", "notices"];
const OF_SHARES = ["friend shares", "notices"];

/** What others have changed, by the place that a notice of it opens. */
const TOLD_OF = new Map([
  ["battlezone", ["bookings", "battles"]],
  ["friends", OF_FRIENDS],
  ["profile", OF_FRIENDS],
  ["find", OF_SHARES],
  ["curatorix", OF_SHARES],
]);

/** What the message tells of is there, and what shows of it is old: that loads at once. */
export function markToldOf(message: PushMessage, deviceKey: string): void {
  hearOf(
    deviceKey,
    ["room_id", "zone_id", "find_id"].map((name) => noticeField(message, name)),
  );
  if (noticeField(message, "room_id")) markRoomsChanged(deviceKey);
  for (const topic of TOLD_OF.get(noticeField(message, "open")) ?? []) {
    reloadLists([deviceKey, topic]);
  }
}
