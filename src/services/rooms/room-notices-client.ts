/*
 * Reads the notices and recent shares of all the user's rooms, marks notices read and registers
 * the device for pushes. An empty notice id counts as none, so it marks all notices read instead
 * of one.
 */
import { askFinds } from "../finds/ask-finds";
import { path } from "../http/path";
import { bareList, nothing } from "../http/record-reader";
import type { Session } from "../http/session";
import { ROOMS, readNoticeRecord, readRecentShare } from "./room-records";

export const listRoomNotices = (session: Session) =>
  askFinds(session, "GET", path`${ROOMS}/notices`, bareList(readNoticeRecord));

/** Marks one notice read, or all of them. */
export const readRoomNotices = (session: Session, noticeId?: string) =>
  askFinds(session, "POST", path`${ROOMS}/notices/read`, nothing, {
    body: noticeId ? { id: noticeId } : {},
  });

/**
 * Each share carries its room's name and its find, so neither has to be looked up.
 */
export const listRecentRoomShares = (session: Session) =>
  askFinds(session, "GET", path`${ROOMS}/recent-shares`, bareList(readRecentShare));

/** Lets notices of the user's rooms reach this device. */
export const registerRoomPushToken = (session: Session, token: string) =>
  askFinds(session, "POST", path`${ROOMS}/push-token`, nothing, { body: { token } });
