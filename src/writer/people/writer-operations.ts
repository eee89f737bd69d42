import type { WriterFace } from "../writer-face";

interface WriterOperation {
  face: WriterFace;
  label: string;
  detail: string;
  /** The name of a writer icon. */
  icon: string;
}

const OPERATIONS: WriterOperation[] = [
  { face: "grammar", label: "Grammar fix", detail: "Clean & natural", icon: "grammar" },
  { face: "rewrite", label: "Rewrite", detail: "Make punchier", icon: "rewrite" },
  { face: "translate", label: "Translate", detail: "Change the language", icon: "translate" },
  { face: "detect", label: "Detect AI", detail: "Spot AI writing", icon: "detect" },
  { face: "humanize", label: "Humanize", detail: "Soften the wording", icon: "humanize" },
];

/** What the writer did, by the names under which it stands among the captured chats. */
export const WRITER_OPERATIONS: ReadonlyMap<string, WriterOperation> = new Map(
  OPERATIONS.map((operation) => [operation.face, operation]),
);
