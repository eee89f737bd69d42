import { useRef } from "react";
import type { RoomDetail } from "../../services/rooms/room-records";
import { editsAt } from "../../services/saved-texts/saved-texts";
import { useSavedTexts } from "../../services/saved-texts/use-saved-texts";
import { changeRoom } from "../room/change-room";
import type { OpenRoom } from "../room/open-room";

const textsOf = ({ name, description }: RoomDetail) => ({ name, description });
type Field = keyof ReturnType<typeof textsOf>;

const placeOf = ({ session, room }: OpenRoom) =>
  [session.deviceKey, "room texts", room.id] as const;

/** For the page's own Back: what was never given to Save goes. */
export const leaveRoomTexts = (open: OpenRoom) => editsAt(placeOf(open)).leave();

/** The name and the description of a room, for its owner to change. */
export function useRoomTexts(open: OpenRoom) {
  const { room, record } = open;
  const { texts, type, save } = useSavedTexts<Field>({
    place: placeOf(open),
    saved: textsOf(room),
    read: async () => textsOf(await record.load()),
    write: async (changed) => textsOf(await changeRoom(open, changed)),
    values: ["name"],
  });

  // A half-typed name that was left there another time doesn't go with the next description.
  const typed = useRef(new Set<Field>());
  return {
    texts: texts ?? room,
    type(field: Field, text: string) {
      typed.current.add(field);
      type(field, text);
    },
    /** Saves what was typed since the page has opened; without any of that, what was left from before. */
    save(): Promise<boolean> {
      const edits = editsAt<Field>(placeOf(open)).get();
      const typedNow = [...typed.current].filter((field) => edits[field]);
      return save(typedNow.length > 0 ? typedNow : undefined);
    },
  };
}
