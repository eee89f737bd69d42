import { hasEnded } from "../http/ended-sessions";
import type { Session } from "../http/session";
import { type TextKey, writeText } from "./texts";

/**
 * Stores what belongs to one account: the one way for all that its server tells. Once the session has
 * ended, nothing of it is stored; tells whether it was.
 */
export async function storeFor(session: Session, key: TextKey, text: string): Promise<boolean> {
  if (hasEnded(session)) return false;
  await writeText(key, text);
  return true;
}
