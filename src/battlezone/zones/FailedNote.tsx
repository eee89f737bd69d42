import { StatusNote } from "../core/look/StatusNote";

interface FailedNoteProps {
  title?: string;
  /** Nothing shows without one. */
  error: string;
}

/** What the user wanted to do in a zone, and couldn't. */
export const FailedNote = ({ title = "That didn't finish", error }: FailedNoteProps) =>
  error !== "" && <StatusNote mark="Failed" tone="failed" title={title} text={error} />;
