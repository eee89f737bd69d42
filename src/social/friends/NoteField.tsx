import { useState } from "react";
import { StyleSheet } from "react-native";
import { useStore } from "../../platform/store";
import type { FriendPerson } from "../../services/friends/friends-client";
import { GlowField } from "../../ui/glow/GlowField";
import { icons } from "../../ui/icons";
import type { RequestNotes } from "./request-notes";

/** Takes the note for whoever is asked next. */
export const NoteField = ({ notes }: { notes: RequestNotes }) => (
  <GlowField
    icon={icons.pencil}
    aria-label="Optional note on the request"
    placeholder="Optional note on the request"
    value={useStore(notes.field)}
    onChangeText={notes.type}
    fieldStyle={styles.field}
  />
);

interface CardNoteProps {
  notes: RequestNotes;
  person: FriendPerson;
}

/** A note that would go along from somebody's card, where its field is covered, shows there too. */
export function CardNote({ notes, person }: CardNoteProps) {
  const goesAlong = useStore(notes.field).trim() !== "";
  // Once there it stays: the user may be writing the note anew.
  const [isShown, setShown] = useState(goesAlong);
  if (goesAlong && !isShown) setShown(true);
  return person.relation === "none" && isShown && <NoteField notes={notes} />;
}

const styles = StyleSheet.create({ field: { alignSelf: "stretch" } });
