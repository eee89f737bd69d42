import { askAgain } from "../../platform/ask-again";
import { latestOnly } from "../../platform/latest-only";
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

/** For a server that is busy. What it has missed after that goes on with the next chance, as pictures are large. */
const PAUSES_MS = [2000, 8000, 30_000];

function createShareDrain(session: Session) {
  const inTurn = createQueue();
  const leaveLast = latestOnly();
  let uploads = 0;
  /** What couldn't be saved so far. */
  let left: readonly CardedShare[] = [];
  /** Names the card that was opened last. */
  let opened = "";

  const isRefused = ({ token }: CardedShare) => shareCard(session, token).get().isRefused;

  async function run(uploadsWhenAsked: number): Promise<void> {
    const items = await awaitPendingFinds(() => !hasEnded(session));
    const known = left;
    left = withCards(session, items, known);
    const shares = left.filter((share) => !isRefused(share));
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
    if (isNew) show(landingFromPending(newest.item), false);
    const { waiting, last } = await uploadShares(session, shares);
    uploads += 1;
    left = left.filter((share) => waiting.includes(share) || !shares.includes(share));
    if (last) show(landingFromFind(last), true);
    else show(landingFromPending(newest.item), true, "Could not save this yet.");
  }

  /** Brings back what the user had shared before they left the last time; tells whether there was any. */
  async function bringBack(): Promise<boolean> {
    if (hasEnded(session) || !(await hasLeftShares())) return false;
    const account = await accountIdOf(session);
    if (!account) throw new Error("Nobody could tell so far whose they are");
    return bringSharesBack(session, account);
  }

  async function tryAll(uploadsWhenAsked: number): Promise<void> {
    await run(uploadsWhenAsked);
    if (await bringBack()) await run(uploads);
    if (!hasEnded(session) && !left.every(isRefused)) throw new Error("Some shares wait");
  }

  /** Settles after the first try. */
  return (): Promise<void> => {
    const isLatest = leaveLast();
    return new Promise((tried) => {
      const tryOn = async () => {
        const uploadsWhenAsked = uploads;
        if (isLatest()) await inTurn(() => tryAll(uploadsWhenAsked)).finally(tried);
      };
      askAgain(PAUSES_MS, tryOn).catch(() => {});
    });
  };
}

/** By device key. They outlive the pages that ask for them, as the uploads do. */
const drains = new Map<string, ReturnType<typeof createShareDrain>>();
onSessionEnd(({ deviceKey }) => drains.delete(deviceKey));

/**
 * Saves everything that was shared into the app, and shows the newest of it. The runs of one session take turns;
 * a share that can't be saved waits in the queue for the next one.
 */
export async function drainShares(session: Session | null): Promise<void> {
  if (!session || hasEnded(session)) return;
  const drain = drains.get(session.deviceKey) ?? createShareDrain(session);
  drains.set(session.deviceKey, drain);
  await drain();
  // What it had in hand may be for the one who is in now.
  if (hasEnded(session)) for (const other of drains.values()) void other();
}
