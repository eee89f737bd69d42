import {
  landingFromFind,
  landingFromPending,
  type ShareLanding,
} from "../../services/finds/share-landing";
import type { Session } from "../../services/http/session";
import { createQueue } from "../../services/queue";
import { markLibraryChanged } from "../../services/server-data/changes";
import type { Landing } from "../parked-intents";
import { landingToken } from "./landing-token";
import { type PendingFind, restorePendingFinds, takePendingFindsWithRetry } from "./share-queue";
import { uploadPendingFinds } from "./upload-shares";

interface Surroundings {
  session: () => Session | null;
  /** Shows a card: first as it was shared, then, settled, with what became of it. */
  showLanding: (landing: Landing, settled: boolean) => void;
}

/**
 * Makes what saves everything that was shared into the app, and shows the newest of it. Runs take
 * turns; a share that can't be saved waits in the queue for the next one.
 */
export function createShareDrain({ session, showLanding }: Surroundings) {
  const inTurn = createQueue();
  /** Out of the queue, and neither saved nor put back yet. */
  let held: PendingFind[] = [];
  /** What the last run couldn't save, as text. */
  let unsaved: string[] = [];

  const putBack = async () => {
    await restorePendingFinds(held);
    held = [];
  };

  async function run(trigger?: "card closed"): Promise<void> {
    const current = session();
    if (!current) return;
    held = [...held, ...(await takePendingFindsWithRetry())];
    const newest = held.at(-1);
    if (!newest) return;

    // Closing the card of a share that can't be saved would otherwise open it again, without end.
    const isQuiet =
      trigger === "card closed" && held.every((item) => unsaved.includes(JSON.stringify(item)));
    const token = landingToken(Date.now(), Math.random());
    const show = (find: ShareLanding, settled: boolean, error = "") => {
      if (!isQuiet) showLanding({ token, find, error }, settled);
    };

    show(landingFromPending(newest), false);
    const { rows, failed, last } = await uploadPendingFinds(current, held);
    held = failed;
    unsaved = failed.map((item) => JSON.stringify(item));
    // When the store refuses twice, the next run still has them.
    await putBack().catch(() => {});
    if (rows.length > 0) markLibraryChanged(current.deviceKey);
    if (last) show(landingFromFind(last), true);
    else show(landingFromPending(newest), true, "Could not save this yet.");
  }

  return (trigger?: "card closed"): Promise<void> => inTurn(() => run(trigger)).catch(() => {});
}
