import { askAgain } from "../../platform/ask-again";
import { latestOnly } from "../../platform/latest-only";
import { createQueue } from "../../platform/queue";
import { steadyNow } from "../../platform/steady-clock";
import { createListeners } from "../../platform/store";
import { wait } from "../../platform/wait";
import { accountIdOf } from "../../services/account/signed-in";
import { bringSharesBack, hasLeftShares } from "../../services/finds/left-shares";
import { shareCard } from "../../services/finds/share-card";
import {
  landingFromFind,
  landingFromPending,
  type ShareLanding,
} from "../../services/finds/share-landing";
import { awaitPendingFinds, kindOf, type ShareKind } from "../../services/finds/share-queue";
import { hasEnded, onSessionEnd } from "../../services/http/ended-sessions";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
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

/**
 * For a server that is busy: after the first one its reads know what has arrived. What it has missed after that goes on
 * with the next chance, as pictures are large.
 */
const PAUSES_MS = [LONGEST_LAG_MS, 8000, 30_000];

function createShareDrain(session: Session) {
  let uploads = 0;
  /** Which upload was the last that tried a share. */
  const triedBy = new WeakMap<CardedShare, number>();
  /** What isn't saved so far. */
  let left: readonly CardedShare[] = [];
  /** Pictures on their way, of which the queue doesn't tell. */
  let sending: readonly CardedShare[] = [];
  /** When pictures were last left: reads may not tell yet which of them have arrived. */
  let leftAt = Number.NEGATIVE_INFINITY;
  /** Names the card that was opened last. */
  let opened = "";

  const isRefused = ({ token }: CardedShare) => shareCard(session, token).get().isRefused;

  function show(token: string, find: ShareLanding, isUpdate: boolean, error = ""): void {
    if (!hasEnded(session)) landings.tell({ landing: { token, find, error }, isUpdate });
  }

  /** Looks what is in the queue, and opens the card of what is new. */
  async function takeIn(): Promise<void> {
    const items = await awaitPendingFinds(() => !hasEnded(session));
    const known = left;
    const waiting = withCards(session, items, known);
    left = [...sending.filter((share) => !waiting.includes(share)), ...waiting];
    const shares = waiting.filter((share) => !isRefused(share));
    const newest = shares.at(-1);
    // Else a share that can't be saved would come between the user and the app at every run.
    if (!newest || shares.every((share) => known.includes(share))) return;
    opened = newest.token;
    show(opened, landingFromPending(newest.item), false);
  }

  const waitingOf = (kind: ShareKind) =>
    left.filter((share) => kindOf(share.item) === kind && !isRefused(share));

  async function save(kind: ShareKind, uploadsWhenAsked: number): Promise<void> {
    const early = leftAt + LONGEST_LAG_MS - steadyNow();
    // A picture of which reads tell only later would count for another one.
    if (kind === "picture" && early > 0) await wait(early);

    const shares = waitingOf(kind);
    const newest = shares.at(-1);
    // A share and a return to the app often come together: one attempt is for both.
    const isTried = shares.every((share) => (triedBy.get(share) ?? 0) > uploadsWhenAsked);
    if (!newest || isTried || hasEnded(session)) return;

    const { token, item } = newest;
    const isOpen = token === opened;
    if (kind === "picture") sending = shares;
    const { waiting, last } = await uploadShares(session, kind, shares);
    if (kind === "picture") sending = [];
    if (kind === "picture" && waiting.length > 0) leftAt = steadyNow();
    uploads += 1;
    for (const share of shares) triedBy.set(share, uploads);
    left = left.filter((share) => waiting.includes(share) || !shares.includes(share));
    if (isOpen && last) show(token, landingFromFind(last), true);
    else if (isOpen) show(token, landingFromPending(item), true, "Could not save this yet.");
    // What it had in hand may be for the one who is in now.
    if (hasEnded(session)) for (const other of drains.values()) void other();
  }

  /** Brings back what the user had shared before they left the last time; tells whether there was any. */
  async function bringBack(): Promise<boolean> {
    if (hasEnded(session) || !(await hasLeftShares())) return false;
    const account = await accountIdOf(session);
    if (!account) throw new Error("Nobody could tell so far whose they are");
    return bringSharesBack(session, account);
  }

  /** Tries in turn, and again after each pause while something waits; settles after the first try. */
  function createTries(kind: ShareKind, tryOnce: (uploadsWhenAsked: number) => Promise<void>) {
    const inTurn = createQueue();
    const leaveLast = latestOnly();
    return (): Promise<void> => {
      const isLatest = leaveLast();
      return new Promise((tried) => {
        const tryOn = async () => {
          const uploadsWhenAsked = uploads;
          if (!isLatest()) return;
          await inTurn(() => tryOnce(uploadsWhenAsked)).finally(tried);
          if (!hasEnded(session) && waitingOf(kind).length > 0) throw new Error("Some wait");
        };
        askAgain(PAUSES_MS, tryOn).catch(() => {});
      });
    };
  }

  // On a narrow line a picture takes minutes, and nothing small waits for that.
  const savePictures = createTries("picture", (uploadsWhenAsked) =>
    save("picture", uploadsWhenAsked),
  );
  const saveSmall = createTries("small", async (uploadsWhenAsked) => {
    await takeIn();
    await save("small", uploadsWhenAsked);
    if (!(await bringBack())) return;
    await takeIn();
    void savePictures();
    await save("small", uploadsWhenAsked);
  });

  /** Settles once what shows was tried. */
  return async (): Promise<void> => {
    for (const { token } of left) shareCard(session, token).takeChance();
    await saveSmall();
    const pictures = savePictures();
    const shown = left.find(({ token }) => token === opened);
    if (shown && kindOf(shown.item) === "picture") await pictures;
  };
}

/** By device key. They outlive the pages that ask for them, as the uploads do. */
const drains = new Map<string, ReturnType<typeof createShareDrain>>();
onSessionEnd(({ deviceKey }) => drains.delete(deviceKey));

/**
 * Saves everything that was shared into the app, what is small before the pictures, and shows the newest of it. The
 * runs of one session take turns; a share that can't be saved waits in the queue for the next one.
 */
export async function drainShares(session: Session | null): Promise<void> {
  if (!session || hasEnded(session)) return;
  const drain = drains.get(session.deviceKey) ?? createShareDrain(session);
  drains.set(session.deviceKey, drain);
  await drain();
}
