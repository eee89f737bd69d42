import { ZoneNote } from "../../ZoneNote";

/** What the user wanted to do in a fight, and couldn't; nothing without an error. */
export const FailedNote = ({ error }: { error: string }) =>
  error !== "" && <ZoneNote mark="Failed" tone="failed" title="That didn't finish" text={error} />;
