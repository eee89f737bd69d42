import type { Session } from "../../../src/services/http/session";
import { tellServer } from "../../tell-server";

/** Part of the ids of what is staged here: an earlier visit's answers stay on the server. */
const visit = Date.now();
export const stagedId = (name: string) => `${name}-${visit}`;

/** A record as the server writes it. */
export async function readWire<Wire>({ deviceKey }: Session, path: string): Promise<Wire> {
  const answer = await fetch(path, { headers: { Authorization: `Bearer ${deviceKey}` } });
  return answer.json();
}

const ALWAYS = 1_000_000;

/** From now on the server answers so at these addresses, whatever it is asked: the screen holds still. */
export async function stage(answers: Record<string, unknown>): Promise<void> {
  for (const [path, body] of Object.entries(answers)) {
    await tellServer("answers", { path, body, times: ALWAYS });
  }
}

/** Lets somebody into a live room without a fight behind it. */
export const openRoom = (room: string, identity: string, canPublish: boolean) =>
  tellServer("live-room", { room, identity, can_publish: canPublish });

/** The instant so many seconds from now. */
export const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();
