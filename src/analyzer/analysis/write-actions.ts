import type { WriterSuggestionMode } from "../../services/writing/writer-catalog";

export interface WriteAction {
  id: WriteMode;
  label: string;
  /** Shown while the server is at it. */
  status: string;
  /** As in "Could not fix grammar". */
  verb: string;
  /** What is asked first, and whose list of picks it offers. */
  choice?: { prompt: string; list: WriterSuggestionMode };
}

type WriteMode = "grammar" | "rewrite" | "translate" | "humanize" | "detect";

/** What can be done with a line, in the order in which it is offered. */
export const SECTION_WRITE_ACTIONS: readonly WriteAction[] = [
  { id: "grammar", label: "Fix grammar", status: "Fixing grammar…", verb: "fix grammar" },
  {
    id: "rewrite",
    label: "Rewrite",
    status: "Rewriting…",
    verb: "rewrite",
    choice: { prompt: "Pick a style", list: "rewrite" },
  },
  {
    id: "translate",
    label: "Translate",
    status: "Translating…",
    verb: "translate",
    choice: { prompt: "Pick a language", list: "translate" },
  },
  {
    id: "humanize",
    label: "Humanize",
    status: "Humanizing…",
    verb: "humanize",
    choice: { prompt: "Pick a feel", list: "humanize" },
  },
  { id: "detect", label: "Detect AI", status: "Checking for AI…", verb: "check this" },
];
