import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import { waitAtMost } from "../../platform/wait";
import { askLocation, checkGrant } from "../../services/grants/grants";
import { renewPlace } from "../../services/writing/suggest-place";
import { beginningOf } from "../../words/letters";
import { oneSpaced } from "../../words/one-spaced";
import type { AssistantPlace } from "../types";
import { needsArea } from "./needs-area";

/** A message doesn't wait longer for a place. */
const FRESH_PLACE_MS = 6000;

/**
 * Roughly where the user is, for a message with this text. Only a question about what is near asks the
 * user for the grant.
 */
export async function currentWhere(text: string): Promise<AssistantPlace> {
  const saved = (await mayKnow()) && (await savedPlace());
  if (saved) {
    // For the next message.
    void refreshedPlace();
    return { place: saved };
  }
  const place = needsArea(text) ? await placeByGrant().catch(() => "") : "";
  return place ? { place } : {};
}

async function placeByGrant(): Promise<string> {
  const isGranted = (await mayKnow()) || (await askLocation()) === "granted";
  return isGranted ? (await savedPlace()) || freshPlace() : "";
}

/** Asked anew each time: the user may have taken it back in the phone's settings. */
const mayKnow = () => checkGrant("location").catch(() => false);

const savedPlace = () => getSharedItem(SHARED_KEYS.suggestPlace).then(tidy, () => "");

const refreshedPlace = () => renewPlace().then(tidy, () => "");

const freshPlace = async () => (await waitAtMost(FRESH_PLACE_MS, refreshedPlace())) || savedPlace();

const tidy = (place: string) => beginningOf(oneSpaced(place), 80);
