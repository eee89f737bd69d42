import { listRoomZones } from "../../battlezone/core/clients/zones-client";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";

const EVERY_MS = 8_000;
const FAILED = "Could not load zones";

export interface LiveZone {
  id: string;
  name: string;
  /** How many are inside. */
  people: number;
}

/** The private zones of a room that people are in, asked for again and again while `isOn`. */
export function useLiveZones(session: Session, roomId: string, isOn: boolean) {
  const { answer, error } = useAnswer({
    queryKey: [session.deviceKey, "live zones", roomId],
    ask: async (): Promise<LiveZone[]> =>
      (await listRoomZones(session, roomId))
        .filter(({ status }) => status === "live")
        .map(({ id, name, people }) => ({ id, name, people: people.length })),
    failed: FAILED,
    enabled: isOn,
    refetchInterval: EVERY_MS,
  });
  // Among the room's details, the server's own words would tell of anything but zones.
  return { zones: answer ?? NONE, isReady: answer !== undefined, error: error && FAILED };
}

/** One and the same, so that nothing is drawn anew for it. */
const NONE: LiveZone[] = [];

export type LiveZones = ReturnType<typeof useLiveZones>;
