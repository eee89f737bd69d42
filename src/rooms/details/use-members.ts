import { useMemo } from "react";
import { useSteady } from "../../platform/steady";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import type { RoomMember } from "../../services/rooms/room-records";
import type { MemberAction } from "../../services/rooms/room-roles";
import { getRoom, transferRoom } from "../../services/rooms/rooms-client";
import {
  markRoomsChanged,
  removeItem,
  replaceItem,
  type ServerKey,
} from "../../services/server-data/changes";
import { usePages } from "../../services/server-data/use-pages";
import type { Save } from "../../services/use-saves";
import type { OpenRoom } from "../room/open-room";
import { listRoomMembers, removeRoomMember, setRoomMemberRole } from "./room-members-client";

export type ListedMember = RoomMember & { id: string };

const listed = (member: RoomMember): ListedMember => ({ ...member, id: member.user_id });

const FAILED: Record<MemberAction, string> = {
  "make-admin": "Could not promote",
  "make-member": "Could not demote",
  "make-owner": "Could not transfer",
  remove: "Could not remove",
};
const NOT_LOADED = "Could not load people";

/** Who is in the room, page by page, and what the user does to them. */
export function useMembers(
  { session, room, setRoom, reload }: OpenRoom,
  save: Save,
  onLeft: () => void,
) {
  const { id: roomId } = room;
  const key: ServerKey = [session.deviceKey, "room members", roomId];
  const pages = usePages({
    queryKey: key,
    async fetchPage(before) {
      const page = await listRoomMembers(session, roomId, before);
      return { ...page, items: page.items.map(listed) };
    },
    failed: { first: NOT_LOADED, next: NOT_LOADED },
    // Others change the whole list meanwhile, and only its first page would be asked for again.
    gcTime: 0,
  });
  // The room brings the first of them along.
  const brought = useMemo(() => room.members.map(listed), [room.members]);
  const members = pages.items.length > 0 ? pages.items : brought;
  const steady = useSteady({
    act(member: ListedMember, action: MemberAction): void {
      async function change(role: "admin" | "member"): Promise<void> {
        const changed = await setRoomMemberRole(session, roomId, member.id, role);
        replaceItem(key, { ...member, role: changed.role || role });
      }
      async function handOver(): Promise<void> {
        const changed = await transferRoom(session, roomId, member.id);
        setRoom(changed);
        const owner = members.find(({ role }) => role === "owner");
        if (owner) replaceItem(key, { ...owner, role: changed.role });
        replaceItem(key, { ...member, role: "owner" });
        markRoomsChanged(session.deviceKey);
        void reload();
      }
      async function remove(): Promise<void> {
        await removeRoomMember(session, roomId, member.id);
        removeItem(key, member.id);
        markRoomsChanged(session.deviceKey);
        void reload();
        // The list doesn't name the user. Only admins can remove one of their own, and so themselves.
        if (room.role === member.role && (await isOutside(session, roomId))) onLeft();
      }

      const jobs = {
        "make-admin": () => change("admin"),
        "make-member": () => change("member"),
        "make-owner": handOver,
        remove,
      };
      void save(member.id, FAILED[action], jobs[action]);
    },
  });

  return { members, pages, act: steady.act };
}

/** The server shows a room to those inside only. */
const isOutside = (session: Session, roomId: string): Promise<boolean> =>
  getRoom(session, roomId).then(
    () => false,
    (failure) => failure instanceof ApiError && failure.status === 403,
  );
