import { createQueue } from "../../platform/queue";
import { createListeners } from "../../platform/store";
import { accountIdOf } from "../../services/account/signed-in";
import { bringSharesBack, hasLeftShares } from "../../services/finds/left-shares";
import { shareCard } from "../../services/finds/share-card";
import {
  landingFromFind,
  landingFromPending,
  type ShareLanding,
} from "../../services/finds/share-landing";
import { awaitPendingFinds } from "../../services/finds/share-queue";
import { hasEnded, onSessionEnd } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import type { LandedShare } from "../parked-intents";
import { type CardedShare, withCards } from "./share-cards";
import { uploadShares } from "./upload-shares";

interface Landing {
  landing: LandedShare;
  /** Changes a card that is still open, and opens none. */
  isUpdate: boolean;
}

const landings = createListeners<Landing>();

/** Hears of the cards of shares, for whichever page is open. */
export const onLanding = landings.subscribe;

function createShareDrain(session: Session) {
  const inTurn = createQueue();
  let uploads = 0;
  /** What couldn't be saved so far. */
  let left: readonly CardedShare[] = [];
  /** Names the card that was opened last. */
  let opened = "";

  async function run(uploadsWhenAsked: number): Promise<void> {
    const items = await awaitPendingFinds(() => !hasEnded(session));
    const known = left;
    left = withCards(session, items, known);
    const shares = left.filter(({ token }) => !shareCard(session, token).get().isRefused);
    const newest = shares.at(-1);
    if (!newest || hasEnded(session)) return;

    // Else a share that can't be saved would come between the user and the app at every run.
    const isNew = shares.some((share) => !known.includes(share));
    // A share and a return to the app often come together: one attempt is for both.
    if (!isNew && uploads > uploadsWhenAsked) return;

    const { token } = newest;
    if (isNew) opened = token;
    const show = (find: ShareLanding, isUpdate: boolean, error = "") => {
      if (token === opened && !hasEnded(session)) {
        landings.tell({ landing: { token, find, error }, isUpdate });
      }
    };
    show(landingFromPending(newest.item), !isNew);
    const { waiting, last } = await uploadShares(session, shares);
    uploads += 1;
    left = left.filter((share) => waiting.includes(share) || !shares.includes(share));
    if (last) show(landingFromFind(last), true);
    else show(landingFromPending(newest.item), true, "Could not save this yet.");
  }

  /** Saves what the user had shared before they left the last time. */
  async function runForReturned(): Promise<void> {
    if (hasEnded(session) || !(await hasLeftShares())) return;
    const account = await accountIdOf(session);
    if (account && (await bringSharesBack(session, account))) await run(uploads);
  }

  return async (): Promise<void> => {
    const uploadsWhenAsked = uploads;
    await inTurn(() => run(uploadsWhenAsked)).catch(() => {});
    await inTurn(runForReturned).catch(() => {});
  };
}

/** By device key. They outlive the pages that ask for them, as the uploads do. */
const drains = new Map<string, ReturnType<typeof createShareDrain>>();
onSessionEnd(({ deviceKey }) => drains.delete(deviceKey));

/**
 * Makes what saves everything that was shared into the app, and shows the newest of it. The runs of one
 * session take turns; a share that can't be saved waits in the queue for the next one.
 */
export async function drainShares(session: Session | null): Promise<void> {
  if (!session || hasEnded(session)) return;
  const drain = drains.get(session.deviceKey) ?? createShareDrain(session);
  drains.set(session.deviceKey, drain);
  await drain();
  // What it had in hand may be for the one who is in now.
  if (hasEnded(session)) for (const other of drains.values()) void other();
}
