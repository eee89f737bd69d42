import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import {
  getSharedItem,
  refreshSuggestPlace,
  setSharedItem,
} from "../../platform/keyboard-side/shared-storage";
import { maySend } from "../grants/consents";

/** Works out the user's place anew; "" when that is no longer to be known. */
export async function renewPlace(): Promise<string> {
  const place = await refreshSuggestPlace();
  // The phone has stored it by itself, and may have taken so long that somebody else is in.
  if (await maySend("place")) return place;
  await setSharedItem(SHARED_KEYS.suggestPlace, "");
  return "";
}

/**
 * Brings the place that suggestions know in line with what the user allows now: works it out anew, or
 * forgets it. A failure waits for the next time.
 */
export async function syncSuggestPlace(): Promise<void> {
  try {
    if (await maySend("place")) await renewPlace();
    else if (await getSharedItem(SHARED_KEYS.suggestPlace)) {
      await setSharedItem(SHARED_KEYS.suggestPlace, "");
    }
  } catch {
    // Suggestions go without a place, or with the last one.
  }
}
