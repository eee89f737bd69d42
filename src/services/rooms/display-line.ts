import { parseZoneRecording } from "./zone-recording";

// A room's message can be a record that a program wrote. No preview ever shows one.

const isRecording = (text: string) =>
  text.includes('"zone-recording"') || text.includes('"zone_id"');

export function looksLikePayload(text: string): boolean {
  const trimmed = text.trim();
  return (
    isRecording(trimmed) ||
    (trimmed.startsWith("{") && /"\w+"\s*:/.test(trimmed)) ||
    /^\[\s*[{"]/.test(trimmed)
  );
}

/** What a recording of a private zone reads like; "" for any other text. */
function recordingPreview(text: string): string {
  const recording = parseZoneRecording(text);
  if (!recording) return isRecording(text) ? "Zone recording" : "";
  const said = recording.messages.filter(({ text }) => !looksLikePayload(text)).at(-1);
  return said ? `Zone recording · ${said.name}: ${said.text}` : "Zone recording";
}

/** One line for a message as the server stored it, "" where there is nothing to read. */
export function displayLine(text: string): string {
  const trimmed = text.trim();
  return recordingPreview(trimmed) || (looksLikePayload(trimmed) ? "" : trimmed);
}
