import { createStore } from "../../platform/store";

/** A note whose request has failed is for that person; any other is for whoever is asked next. */
interface Note {
  text: string;
  userId?: string;
}

const NO_NOTE: Note = { text: "" };

/** The notes that go along with friend requests: each of them to one person alone. */
export function createRequestNotes() {
  const field = createStore(NO_NOTE);
  /** Failed while another note stood in the field. */
  const waiting: Note[] = [];
  const isFree = () => field.get().text.trim() === "";

  return {
    /** What stands in the field. */
    field,
    type: (text: string) => field.set({ text }),

    /** Hands over the note for somebody who is asked now. */
    take(userId: string): string {
      const note = field.get();
      const own = waiting.findIndex((other) => other.userId === userId);
      let text = "";
      if (!isFree() && isFor(note, userId)) {
        text = note.text.trim();
        field.set(NO_NOTE);
      } else if (own >= 0) {
        text = waiting.splice(own, 1)[0].text;
      }
      if (isFree()) field.set(waiting.shift() ?? NO_NOTE);
      return text;
    },

    /** The request has failed: its note is there for another try. */
    giveBack(text: string, userId: string): void {
      if (!text) return;
      if (isFree()) field.set({ text, userId });
      else waiting.push({ text, userId });
    },
  };
}

export type RequestNotes = ReturnType<typeof createRequestNotes>;

/** Whether a note goes along when this person is asked. */
export const isFor = (note: Note, userId: string): boolean =>
  note.userId === undefined || note.userId === userId;
