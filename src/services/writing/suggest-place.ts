import {
  getSharedItem,
  refreshSuggestPlace,
  setSharedItem,
} from "../../platform/keyboard-side/shared-storage";
import { maySend } from "../grants/consents";
import { SHARED_KEYS } from "../shared-store/shared-keys";

/**
 * Brings the place that suggestions know in line with what the user allows now: works it out anew, or
 * forgets it. A failure waits for the next time.
 */
export async function syncSuggestPlace(): Promise<void> {
  try {
    if (await maySend("place")) await refreshSuggestPlace();
    else if (await getSharedItem(SHARED_KEYS.suggestPlace)) {
      await setSharedItem(SHARED_KEYS.suggestPlace, "");
    }
  } catch {
    // Suggestions go without a place, or with the last one.
  }
}
