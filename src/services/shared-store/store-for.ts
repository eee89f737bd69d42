import { setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { hasEnded } from "../http/ended-sessions";
import type { Session } from "../http/session";
import type { SharedKey } from "./shared-keys";

/**
 * Stores what belongs to one account: the one way for all that its server tells. Once the session has
 * ended, nothing of it is stored; tells whether it was.
 */
export async function storeFor(session: Session, key: SharedKey, text: string): Promise<boolean> {
  if (hasEnded(session)) return false;
  await setSharedItem(key, text);
  return true;
}
