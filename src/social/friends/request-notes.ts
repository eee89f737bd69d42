import { createStore } from "../../platform/store";

/** The notes that go along with friend requests: whoever is asked gets what stands in the field. */
export function createRequestNotes() {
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
  };
}

export type RequestNotes = ReturnType<typeof createRequestNotes>;
