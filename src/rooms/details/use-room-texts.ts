import { useRef } from "react";
import type { RoomDetail } from "../../services/rooms/room-records";
import { editsAt, type ServerTexts } from "../../services/saved-texts/saved-texts";
import { useSavedTexts } from "../../services/saved-texts/use-saved-texts";
import { changeRoom } from "../room/change-room";
import type { OpenRoom } from "../room/open-room";

const FIELDS = ["name", "description"] as const;
type Field = (typeof FIELDS)[number];

const textsOf = (room: RoomDetail, fields: readonly Field[]) =>
  Object.fromEntries(fields.map((field) => [field, room[field]])) as Record<Field, string>;

/** The name and the description of a room, for its owner to change. */
export function useRoomTexts(open: OpenRoom) {
  const { session, room, record } = open;
  const place = [session.deviceKey, "room texts", room.id] as const;
  /** Only the texts that it gives are saved. */
  const serverOf = (fields: readonly Field[]): ServerTexts<Field> => ({
    read: async () => textsOf(await record.load(), fields),
    write: async (changed) => textsOf(await changeRoom(open, changed), fields),
    values: ["name"],
  });
  const { texts, type } = useSavedTexts({
    place,
    saved: textsOf(room, FIELDS),
    ...serverOf(FIELDS),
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
      const { get, save } = editsAt<Field>(place);
      const edited = FIELDS.filter((field) => get()[field]);
      const typedNow = edited.filter((field) => typed.current.has(field));
      return save(serverOf(typedNow.length > 0 ? typedNow : edited));
    },
  };
}
