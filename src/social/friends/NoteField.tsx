import { StyleSheet } from "react-native";
import { moveOn } from "../../platform/moved-on";
import { useDrafts } from "../../services/drafts";
import type { FriendPerson } from "../../services/friends/friends-client";
import { GlowField } from "../../ui/glow/GlowField";
import { icons } from "../../ui/icons";
import { nameOf } from "./person-name";
import { nextNote, noteFor } from "./request-notes";

const WORDS = "Optional note on the request";

interface NoteFieldProps {
  deviceKey: string;
}

/** Takes the note for whoever is asked next. */
export function NoteField({ deviceKey }: NoteFieldProps) {
  const note = nextNote(deviceKey);
  return <Field label={WORDS} text={useDrafts(note.get)} onChange={note.type} />;
}

interface PersonNoteProps extends NoteFieldProps {
  person: FriendPerson;
  /** The field for whoever is asked next is out of sight: what it holds shows here, too. */
  isAlone?: boolean;
}

/** The note that would go along with a request to somebody, if there is one. */
export function PersonNote({ deviceKey, person, isAlone = false }: PersonNoteProps) {
  const note = noteFor(deviceKey, person.user_id);
  const text = useDrafts(() => (isAlone ? note.get() : (note.typed() ?? "")));
  // A field that was emptied stays: the user may be writing the note anew.
  const isTheirs = useDrafts(() => String(note.typed() !== undefined)) === "true";
  const isShown = person.relation === "none" && (isTheirs || text.trim() !== "");
  return (
    isShown && <Field label={`${WORDS} to ${nameOf(person)}`} text={text} onChange={note.type} />
  );
}

interface FieldProps {
  label: string;
  text: string;
  onChange: (typed: string) => void;
}

const Field = ({ label, text, onChange }: FieldProps) => (
  <GlowField
    icon={icons.pencil}
    aria-label={label}
    placeholder={WORDS}
    value={text}
    onChangeText={(typed) => {
      // Nothing opens over who types.
      moveOn();
      onChange(typed);
    }}
    fieldStyle={styles.field}
  />
);

// On a line of its own, also in a row.
const styles = StyleSheet.create({ field: { width: "100%" } });
