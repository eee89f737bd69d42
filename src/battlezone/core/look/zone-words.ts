import { clockFromDate } from "../../../words/local-instant";

/** Who is in a room right now. */
export const hereLabel = (count: number): string => `${count} here`;

/** The same of a zone that is seen from outside. */
export const insideLabel = (count: number): string => `${count} inside`;

export interface Roles {
  is_host: boolean;
  is_speaker: boolean;
}

/** What somebody is in a live room; `others` are neither host nor speaker. */
export function roleLabel({ is_host, is_speaker }: Roles, others = "Listener"): string {
  if (is_host) return is_speaker ? "Host, speaker" : "Host";
  return is_speaker ? "Speaker" : others;
}

/** "empty since 09:05", in the phone's time; null when the time can't be read. */
export function emptySinceLabel(time: string): string | null {
  const moment = new Date(time);
  return Number.isNaN(moment.getTime()) ? null : `empty since ${clockFromDate(moment)}`;
}

/** Tells zones without a name apart: "zone #9c3f". */
export function zoneTag(zoneId: string): string {
  const end = zoneId.replace(/[^a-z0-9]/gi, "").slice(-4);
  return end ? `zone #${end.toLowerCase()}` : "private";
}
