import { fieldsOf, readJson, textOf } from "../http/json-record";
import type { ReplayCue, ZoneReplay } from "./zone-replay";

/** What a room's message tells of a recording; the server has the rest. */
export type ZoneRecording = Pick<ZoneReplay, "zoneId" | "url" | "messages">;

/** The recording that a room post carries as its whole text, or null for any other post. */
export function parseZoneRecording(text: string | null | undefined): ZoneRecording | null {
  const record = fieldsOf(readJson((text ?? "").trim()));
  if (record.kind !== "zone-recording" || typeof record.zone_id !== "string") return null;
  return {
    zoneId: record.zone_id,
    url: textOf(record.url),
    messages: Array.isArray(record.messages) ? record.messages.flatMap(readCue) : [],
  };
}

function readCue(line: Record<string, unknown> | null): ReplayCue[] {
  const text = textOf(line?.text).trim();
  if (!text) return [];
  const at = typeof line?.at === "number" && Number.isFinite(line.at) ? line.at : 0;
  return [{ at, name: textOf(line?.name).trim() || "Someone", text }];
}
