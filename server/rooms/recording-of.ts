/** What lies in a room's thread where a private zone has ended. The rest is asked for by its id. */
export const recordingOf = (zoneId: string): string =>
  JSON.stringify({ kind: "zone-recording", zone_id: zoneId });
