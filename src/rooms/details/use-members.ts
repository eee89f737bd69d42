import { useMemo } from "react";
import { useSteady } from "../../platform/steady";
import {
  listRoomMembers,
  removeRoomMember,
  setRoomMemberRole,
} from "../../services/rooms/room-members-client";
import type { RoomMember } from "../../services/rooms/room-records";
import { transferRoom } from "../../services/rooms/rooms-client";
import {
  markRoomsChanged,
  removeItem,
  replaceItem,
  type ServerKey,
} from "../../services/server-data/changes";
import { usePages } from "../../services/server-data/use-pages";
import type { Save } from "../../services/use-saves";
import type { OpenRoom } from "../room/open-room";
import type { MemberAction } from "../room-roles";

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
export function useMembers({ session, room, setRoom, reload }: OpenRoom, save: Save) {
  const { id: roomId } = room;
  const key: ServerKey = [session.deviceKey, "room members", roomId];
  const pages = usePages({
    queryKey: key,
    async fetchPage(before) {
      const page = await listRoomMembers(session, roomId, before);
      return { ...page, items: page.items.map(listed) };
    },
    failed: { first: NOT_LOADED, next: NOT_LOADED },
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
      }

      const jobs: Record<MemberAction, () => Promise<void>> = {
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
