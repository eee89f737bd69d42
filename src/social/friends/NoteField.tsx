import { useState } from "react";
import { StyleSheet } from "react-native";
import { useStore } from "../../platform/store";
import type { FriendPerson } from "../../services/friends/friends-client";
import { GlowField } from "../../ui/glow/GlowField";
import { icons } from "../../ui/icons";
import { isFor, type RequestNotes } from "./request-notes";

/** Takes the note for whoever is asked next. */
export const NoteField = ({ notes }: { notes: RequestNotes }) => (
  <GlowField
    icon={icons.pencil}
    aria-label="Optional note on the request"
    placeholder="Optional note on the request"
    value={useStore(notes.field).text}
    onChangeText={notes.type}
    fieldStyle={styles.field}
  />
);

interface CardNoteProps {
  notes: RequestNotes;
  person: FriendPerson;
}

/** A note that would go along from somebody's card, where its field is covered, shows there too. */
export function CardNote({ notes, person: { relation, user_id } }: CardNoteProps) {
  const [goesAlong] = useState(() => {
    const note = notes.field.get();
    return note.text.trim() !== "" && isFor(note, user_id);
  });
  return relation === "none" && goesAlong && <NoteField notes={notes} />;
}

const styles = StyleSheet.create({ field: { alignSelf: "stretch" } });
