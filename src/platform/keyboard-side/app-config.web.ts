import { createRemembered } from "../remembered";
import { createStore } from "../store";

export interface RoomNotice {
  title: string;
  body: string;
  link: string;
}

export const buildKind = createRemembered("build", { playStore: false });

/** Notices that the phone has shown, the newest last. */
export const roomNotices = createStore<RoomNotice[]>([]);

export const isPlayStoreBuild = () => buildKind.get().playStore;

export const mayLockAccessibility = () => false;

export const showRoomNotice = (title: string, body: string, link: string) =>
  roomNotices.set([...roomNotices.get(), { title, body, link }]);
