import { useEdit } from "../../services/drafts";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import type { OpenRoom } from "../room/open-room";
import type { RoomActions } from "./use-room-actions";

interface RoomTextsProps {
  open: OpenRoom;
  isSaving: boolean;
  onSave: RoomActions["saveTexts"];
}

/** The name and the description of a room, for its owner to change. */
export function RoomTexts({ open: { session, room }, isSaving, onSave }: RoomTextsProps) {
  const name = useEdit(room.name, session.deviceKey, "room name", room.id);
  const about = useEdit(room.description, session.deviceKey, "room description", room.id);
  const save = () =>
    onSave({ name: name.text, description: about.text }, () => {
      name.saved(name.text);
      about.saved(about.text);
    });
  return (
    <>
      <GlowField
        aria-label="Room name"
        placeholder="Room name"
        value={name.text}
        onChangeText={name.type}
      />
      <GlowField
        aria-label="Description"
        placeholder="Description"
        value={about.text}
        onChangeText={about.type}
      />
      <GlowButton
        large
        tone="bright"
        label="Save room"
        aria-busy={isSaving}
        disabled={isSaving}
        onPress={save}
      />
    </>
  );
}
