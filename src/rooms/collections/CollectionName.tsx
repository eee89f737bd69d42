import { updateRoomCollection } from "../../services/rooms/room-collections-client";
import type { RoomCollection, RoomDetail } from "../../services/rooms/room-records";
import { editsAt } from "../../services/saved-texts/saved-texts";
import { useSavedTexts } from "../../services/saved-texts/use-saved-texts";
import type { Save } from "../../services/use-saves";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import type { OpenRoom } from "../room/open-room";
import { changeInTurn, readRoom } from "../room/use-room";

interface CollectionNameProps {
  open: OpenRoom;
  collection: RoomCollection;
  isSaving: boolean;
  save: Save;
}

const keyOf = ({ session, room }: OpenRoom, id: string) =>
  [session.deviceKey, "collection name", room.id, id] as const;

/** For the page's own Back: a name that was never given to Save goes. */
export const leaveCollectionName = (open: OpenRoom, id: string) => editsAt(keyOf(open, id)).leave();

/** The name of a collection, for the room's owner to change. */
export function CollectionName({ open, collection, isSaving, save }: CollectionNameProps) {
  const { session, room } = open;
  const { id } = collection;
  const nameIn = ({ collections }: RoomDetail) => ({
    name: collections.find((one) => one.id === id)?.name ?? "",
  });
  const { texts, type, ...edit } = useSavedTexts({
    key: keyOf(open, id),
    saved: { name: collection.name },
    read: async () => nameIn(await readRoom(session, room.id)),
    write: async ({ name = "" }) =>
      nameIn(
        await changeInTurn(
          open,
          () => updateRoomCollection(session, room.id, id, name),
          (now) => nameIn(now).name === name,
        ),
      ),
    values: ["name"],
  });
  return (
    <>
      <GlowField
        aria-label="Collection name"
        placeholder="Collection name"
        value={texts?.name ?? ""}
        onChangeText={(text) => type("name", text)}
      />
      <ErrorNote error={edit.error("Could not rename")} />
      <GlowButton
        label="Save name"
        aria-busy={isSaving}
        disabled={isSaving}
        onPress={() => save("name", "", () => edit.save().catch(() => {}))}
      />
    </>
  );
}
