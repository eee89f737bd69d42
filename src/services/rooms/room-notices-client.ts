import { readList } from "../http/paged-list";
import type { RecentRoomShare, RoomNotice } from "./rooms.types";
import { roomsRequest } from "./rooms-request";

/** As the server sends them: the notices page takes anything but a list for a failure. */
export const listRoomNotices = (baseUrl: string, deviceKey: string) =>
  roomsRequest<RoomNotice[]>(baseUrl, deviceKey, "GET", "/notices");

/** Marks one notice read, or all of them. */
export const readRoomNotices = (baseUrl: string, deviceKey: string, noticeId?: string) =>
  roomsRequest<unknown>(
    baseUrl,
    deviceKey,
    "POST",
    "/notices/read",
    noticeId ? { id: noticeId } : {},
  );

export const listRecentRoomShares = async (baseUrl: string, deviceKey: string) =>
  readList<RecentRoomShare>(await roomsRequest(baseUrl, deviceKey, "GET", "/recent-shares"));

/** Lets notices of the user's rooms reach this device. */
export const registerRoomPushToken = (baseUrl: string, deviceKey: string, token: string) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "POST", "/push-token", { token });
