import { createStore } from "../../platform/store";
import { keptByAccount } from "../../services/kept";

function createRequestNotes() {
  const field = createStore("");
  /** Came back while another one stood in the field. */
  const waiting: string[] = [];

  return {
    field,
    type: field.set,
    /** Hands over the note for a request that is sent now. */
    take(): string {
      const note = field.get().trim();
      field.set(waiting.shift() ?? "");
      return note;
    },
    /** The request has failed: its note is there for another one. */
    giveBack(note: string): void {
      if (field.get().trim() === "") field.set(note);
      else if (note) waiting.push(note);
    },
    /** For the page's own Back: no note waits for another visit. */
    leave(): void {
      waiting.length = 0;
      field.set("");
    },
  };
}

export type RequestNotes = ReturnType<typeof createRequestNotes>;

/** The notes that go along with friend requests: whoever is asked gets what stands in the field. */
export const requestNotes = keptByAccount(createRequestNotes);
