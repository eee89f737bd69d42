import type { RoomDetail } from "../../services/rooms/room-records";
import { editsAt } from "../../services/saved-texts/saved-texts";
import { useSavedTexts } from "../../services/saved-texts/use-saved-texts";
import { changeRoom } from "../room/change-room";
import type { OpenRoom } from "../room/open-room";
import { readRoom } from "../room/use-room";

const textsOf = ({ name, description }: RoomDetail) => ({ name, description });

const keyOf = ({ session, room }: OpenRoom) => [session.deviceKey, "room texts", room.id] as const;

/** For the page's own Back: what was never given to Save goes. */
export const leaveRoomTexts = (open: OpenRoom) => editsAt(keyOf(open)).leave();

/** The name and the description of a room, for its owner to change. */
export function useRoomTexts(open: OpenRoom) {
  const { session, room } = open;
  const { texts = room, ...edit } = useSavedTexts({
    key: keyOf(open),
    saved: textsOf(room),
    read: async () => textsOf(await readRoom(session, room.id)),
    // The server takes what it is sent as both of them.
    write: async (_, all) => textsOf(await changeRoom(open, all)),
    values: ["name"],
  });
  return { texts, ...edit };
}
