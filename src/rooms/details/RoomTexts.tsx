import { tellDone } from "../../services/tell-done";
import type { Save } from "../../services/use-saves";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import type { OpenRoom } from "../room/open-room";
import { useRoomTexts } from "./use-room-texts";

interface RoomTextsProps {
  open: OpenRoom;
  isSaving: boolean;
  save: Save;
}

/** The name and the description of a room, for its owner to change. */
export function RoomTexts({ open, isSaving, save }: RoomTextsProps) {
  const { texts, type, error, save: saveTexts } = useRoomTexts(open);
  return (
    <>
      <GlowField
        aria-label="Room name"
        placeholder="Room name"
        value={texts.name}
        onChangeText={(text) => type("name", text)}
      />
      <GlowField
        aria-label="Description"
        placeholder="Description"
        // All of it is to be read, though it has no line breaks.
        multiline
        submitBehavior="blurAndSubmit"
        value={texts.description}
        onChangeText={(text) => type("description", text)}
      />
      <ErrorNote error={error("Could not save")} />
      <GlowButton
        large
        tone="bright"
        label="Save room"
        aria-busy={isSaving}
        disabled={isSaving}
        onPress={() =>
          save("texts", "", () =>
            saveTexts().then(
              () => tellDone(open.session, "Room saved"),
              () => {},
            ),
          )
        }
      />
    </>
  );
}
