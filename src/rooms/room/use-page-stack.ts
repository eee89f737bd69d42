import { useState } from "react";
import { moveOnTo } from "../../platform/moved-on";
import type { RoomDetail } from "../../services/rooms/room-records";
import { useHardwareBack } from "../../ui/hardware-back";
import { useClosing } from "../../ui/use-closing";

/** What covers the thread of a room. */
export type RoomPage =
  | { kind: "details" }
  | { kind: "collection"; id: string }
  | { kind: "find picker" }
  /** Without a zone the user is about to open a new one. */
  | { kind: "zone"; id?: string };

/**
 * The pages over the thread, the newest last, and the ways between them.
 *
 * @param askedAt when the room was last asked for from outside: that leads to its thread
 */
export function usePageStack(room: RoomDetail | null, onLeave: () => void, askedAt?: number) {
  const [opened, setOpened] = useState<readonly RoomPage[]>([]);
  const [heeded, setHeeded] = useState(askedAt);
  if (heeded !== askedAt) {
    setHeeded(askedAt);
    setOpened([]);
  }
  // A room that closes takes them along.
  const pages = room ? opened : [];
  const show = (next: readonly RoomPage[]) => moveOnTo(() => setOpened(next));
  const back = () => (pages.length > 0 ? show(pages.slice(0, -1)) : onLeave());
  // Heard from the start on: a page that shows later is asked before.
  useHardwareBack(back);

  return {
    pages,
    back,
    /** The user is in the room no more: it closes, whatever shows of it by then. */
    close: useClosing(onLeave),
    /** Once there is a room that it can belong to. */
    open: (page: RoomPage) => room && show([...pages, page]),
    /** In place of the page that shows. */
    replaceBy: (page: RoomPage) => show([...pages.slice(0, -1), page]),
  };
}
