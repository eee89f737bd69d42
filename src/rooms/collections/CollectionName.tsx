import { useEdit } from "../../services/drafts";
import { updateRoomCollection } from "../../services/rooms/room-collections-client";
import type { RoomCollection } from "../../services/rooms/room-records";
import type { Save } from "../../services/use-saves";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import type { OpenRoom } from "../room/open-room";

interface CollectionNameProps {
  open: OpenRoom;
  collection: RoomCollection;
  isSaving: boolean;
  save: Save;
}

/** The name of a collection, for the room's owner to change. */
export function CollectionName({ open, collection, isSaving, save }: CollectionNameProps) {
  const { session, room, setRoom } = open;
  const { id } = collection;
  const name = useEdit(collection.name, session.deviceKey, "collection name", room.id, id);
  const rename = () =>
    void save("name", "Could not rename", async () => {
      setRoom(await updateRoomCollection(session, room.id, id, name.text));
      name.saved(name.text);
    });
  return (
    <>
      <GlowField
        aria-label="Collection name"
        placeholder="Collection name"
        value={name.text}
        onChangeText={name.type}
      />
      <GlowButton label="Save name" aria-busy={isSaving} disabled={isSaving} onPress={rename} />
    </>
  );
}
