/**
 * Where an opened notice leads. What can't be opened yet, because the shell isn't there, waits: one
 * notice of each kind, the last one.
 */
import type { PushMessage } from "../../platform/messaging.types";
import { createSlot } from "../../platform/slot";
import { textOf } from "../../services/http/json-record";
import type { FriendOpen, ZoneOpen } from "../links/app-links";

/** A text of the message's data, "" for none. */
export const noticeField = ({ data }: PushMessage, name: string) => textOf(data?.[name]).trim();

export function zoneOpenFromMessage(message: PushMessage): ZoneOpen | null {
  if (noticeField(message, "open") !== "battlezone") return null;
  switch (noticeField(message, "tab")) {
    case "profile":
      return { tab: "profile", zoneId: "" };
    case "fights":
      return { tab: "fights", zoneId: noticeField(message, "zone_id") };
    default:
      return null;
  }
}

export function friendOpenFromMessage(message: PushMessage): FriendOpen | null {
  switch (noticeField(message, "open")) {
    case "profile": {
      const userId = noticeField(message, "user_id") || noticeField(message, "sender_id");
      return userId ? { kind: "profile", userId } : null;
    }
    case "friends": {
      const asksForRequests = noticeField(message, "tab") === "requests";
      return { kind: "friends", tab: asksForRequests ? "requests" : "friends" };
    }
    case "find": {
      const findId = noticeField(message, "find_id");
      return findId ? { kind: "find", findId } : null;
    }
    case "curatorix":
      return { kind: "curatorix" };
    default:
      return null;
  }
}

const zones = createSlot<ZoneOpen>();
const friends = createSlot<FriendOpen>();
/** Takes the ids of rooms. */
const rooms = createSlot<string>();

export const onZonePushOpen = zones.follow;
export const onFriendPushOpen = friends.follow;
export const onRoomPushOpen = rooms.follow;

/** Opens what the notice is about; one about nothing known opens nothing. */
export function deliverNotice(message: PushMessage): void {
  const zone = zoneOpenFromMessage(message);
  const friend = friendOpenFromMessage(message);
  const roomId = noticeField(message, "room_id");
  if (zone) zones.put(zone);
  else if (friend) friends.put(friend);
  else if (roomId) rooms.put(roomId);
}
