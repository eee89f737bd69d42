import { useMemo } from "react";
import { useSteady } from "../../platform/steady";
import { answerOrLook } from "../../services/answer-or-look";
import { allItems } from "../../services/http/walk-pages";
import type { RoomMember } from "../../services/rooms/room-records";
import type { MemberAction } from "../../services/rooms/room-roles";
import { transferRoom } from "../../services/rooms/rooms-client";
import { removeItem, replaceItem, type ServerKey } from "../../services/server-data/changes";
import { usePages } from "../../services/server-data/use-pages";
import type { Save } from "../../services/use-saves";
import type { OpenRoom } from "../room/open-room";
import { changeInTurn } from "../room/use-room";
import { isOutside } from "./outside";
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
export function useMembers(open: OpenRoom, save: Save, onLeft: () => void) {
  const { session, room } = open;
  const { id: roomId } = room;
  const key: ServerKey = [session.deviceKey, "room members", roomId];
  const pages = usePages({
    queryKey: key,
    async fetchPage(before) {
      const page = await listRoomMembers(session, roomId, before);
      return { ...page, items: page.items.map(listed) };
    },
    failed: { first: NOT_LOADED, next: NOT_LOADED },
    reloadToken: room.member_count,
    // Others change the whole list meanwhile, and only its first page would be asked for again.
    gcTime: 0,
  });
  // The room brings the first of them along.
  const brought = useMemo(() => room.members.map(listed), [room.members]);
  const members = pages.items.length > 0 ? pages.items : brought;
  const { act } = useSteady({
    act(member: ListedMember, action: MemberAction): Promise<boolean> {
      /** The room names only the first of its people. */
      async function roleNow(): Promise<string | undefined> {
        const now = await allItems((before) => listRoomMembers(session, roomId, before));
        return now.find(({ user_id }) => user_id === member.id)?.role;
      }

      async function change(role: "admin" | "member"): Promise<void> {
        const changed = await answerOrLook(
          () => setRoomMemberRole(session, roomId, member.id, role),
          async () => ((await roleNow()) === role ? { role } : null),
        );
        replaceItem(key, { ...member, role: changed.role || role });
      }
      async function handOver(): Promise<void> {
        const changed = await changeInTurn(
          open,
          () => transferRoom(session, roomId, member.id),
          async () => (await roleNow()) === "owner",
        );
        const owner = members.find(({ role }) => role === "owner");
        if (owner) replaceItem(key, { ...owner, role: changed.role });
        replaceItem(key, { ...member, role: "owner" });
      }
      async function remove(): Promise<void> {
        await answerOrLook(
          () => removeRoomMember(session, roomId, member.id),
          async () => ((await roleNow()) ? null : true),
        );
        removeItem(key, member.id);
        // The list doesn't name the user. Only admins can remove one of their own, and so themselves.
        if (room.role === member.role && (await isOutside(session, roomId))) onLeft();
      }

      const jobs = {
        "make-admin": () => change("admin"),
        "make-member": () => change("member"),
        "make-owner": handOver,
        remove,
      };
      return save(member.id, FAILED[action], jobs[action]);
    },
  });

  return { members, pages, act };
}
