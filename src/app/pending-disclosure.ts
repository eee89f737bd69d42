import { SHARED_KEYS } from "../platform/keyboard-side/shared-keys";
import { getSharedItem, setSharedItem } from "../platform/keyboard-side/shared-storage";
import { getAccessibilityConsentSnapshot } from "../services/grants/accessibility-consent";
import { requestGrant } from "../services/grants/grants";

let isConsuming = false;

/** Puts the keyboard's wish for the accessibility consent to the user: once, however often called. */
export function consumePendingAccessibilityDisclosure(): void {
  if (isConsuming || getAccessibilityConsentSnapshot()) return;
  isConsuming = true;
  consume()
    .catch(() => {})
    .finally(() => {
      isConsuming = false;
    });
}

async function consume(): Promise<void> {
  if ((await getSharedItem(SHARED_KEYS.pendingAccessibilityDisclosure)) !== "true") return;
  // First of all, so that a failure later on doesn't put the question again.
  await setSharedItem(SHARED_KEYS.pendingAccessibilityDisclosure, "");
  await requestGrant("accessibility");
}
