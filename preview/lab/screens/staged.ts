import type { Session } from "../../../src/services/http/session";

/** Part of the ids of what is staged here: an earlier visit's answers stay on the server. */
const visit = Date.now();
export const stagedId = (name: string) => `${name}-${visit}`;

/** A record as the server writes it. */
export async function readWire<Wire>({ deviceKey }: Session, path: string): Promise<Wire> {
  const answer = await fetch(path, { headers: { Authorization: `Bearer ${deviceKey}` } });
  return answer.json();
}

async function tellServer(path: string, body: unknown) {
  const answer = await fetch(path, { method: "POST", body: JSON.stringify(body) });
  return answer.json();
}

const ALWAYS = 1_000_000;

/** From now on the server answers so at these addresses, whatever it is asked: the screen holds still. */
export async function stage(answers: Record<string, unknown>): Promise<void> {
  for (const [path, body] of Object.entries(answers)) {
    await tellServer("/local/answers", { path, body, times: ALWAYS });
  }
}

/** Lets the user into a live room that nobody else comes to. */
export const openRoom = (room: string, identity: string, canPublish: boolean) =>
  tellServer("/local/live-room", { room, identity, can_publish: canPublish });

/** The instant so many seconds from now. */
export const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();
