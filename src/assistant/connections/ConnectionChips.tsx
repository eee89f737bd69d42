import type { Connections } from "./use-connections";

interface ConnectionChipsProps {
  connections: Connections;
  isBusy: boolean;
}

/** The chips that connect texts, the calendar and mail, and set the budget. */
export function ConnectionChips(_: ConnectionChipsProps) {
  return null;
}
