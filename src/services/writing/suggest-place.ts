import {
  getSharedItem,
  refreshSuggestPlace,
  setSharedItem,
} from "../../platform/keyboard-side/shared-storage";
import { hasPermission } from "../../platform/permissions";
import { SHARED_KEYS } from "../shared-store/shared-keys";

/** Brings the place that suggestions know in line with what the user allows now. */
export const syncSuggestPlace = async () => keepSuggestPlace(await hasPermission("location"));

/** Works the place out anew, or forgets it. A failure waits for the next time. */
export async function keepSuggestPlace(allowed: boolean): Promise<void> {
  try {
    if (allowed) await refreshSuggestPlace();
    else if (await getSharedItem(SHARED_KEYS.suggestPlace)) {
      await setSharedItem(SHARED_KEYS.suggestPlace, "");
    }
  } catch {
    // Suggestions go without a place, or with the last one.
  }
}
