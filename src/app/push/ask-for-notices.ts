import { askPermission } from "../../platform/permissions";
import { serverNow } from "../../platform/server-clock";
import type { Session } from "../../services/http/session";
import { OWN_KEYS } from "../../services/shared-store/own-keys";
import { storeFor } from "../../services/shared-store/store-for";
import { readText } from "../../services/shared-store/texts";

const WHY_NOTICES = {
  title: "Room notices",
  message:
    "Kiru zolt lets you know when someone joins a room you run, or sends something in a room you are in.",
  buttonPositive: "Allow",
  buttonNegative: "Not now",
};

const WEEK_MS = 7 * 24 * 60 * 60 * 1000;

/**
 * Asks whether the phone may show notices. Nobody has pressed for it, so who says no is left in peace for a
 * week, through all starts of the app.
 */
export async function askForNotices(session: Session): Promise<void> {
  const refusedAt = Number(await readText(OWN_KEYS.noticesRefusedAt).catch(() => ""));
  // Either way: the phone's clock can have been set back since.
  if (Math.abs(serverNow() - refusedAt) < WEEK_MS) return;
  const answer = await askPermission("notifications", WHY_NOTICES);
  if (answer !== "denied" && answer !== "never_ask_again") return;
  await storeFor(session, OWN_KEYS.noticesRefusedAt, String(serverNow()));
}
