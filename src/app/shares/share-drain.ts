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
import { awaitPendingFinds, isSameShare, type PendingFind } from "../../services/finds/share-queue";
import { hasEnded, onSessionEnd } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import type { LandedShare } from "../parked-intents";
import { landingToken } from "./landing-token";
import { uploadPendingFinds } from "./upload-shares";

interface Landing {
  landing: LandedShare;
  /** Changes a card that is still open, and opens none. */
  isUpdate: boolean;
}

const landings = createListeners<Landing>();

/** Hears of the cards of shares, for whichever page is open. */
export const onLanding = landings.subscribe;

/** Each share has its card, though only that of the newest shows. */
interface Card {
  item: PendingFind;
  token: string;
}

/** The cards of shares, in their order: the known ones, and new ones for what hasn't been seen before. */
function cardsOf(session: Session, items: PendingFind[], known: Card[]): Card[] {
  const left = [...known];
  return items.map((item) => {
    const at = left.findIndex((card) => isSameShare(card.item, item));
    if (at >= 0) return left.splice(at, 1)[0];
    const token = landingToken(Date.now(), Math.random());
    shareCard(session, token).standFor(item);
    return { item, token };
  });
}

/** What a run leaves to the next one of its session. */
interface Leftovers {
  /** Of what couldn't be saved. */
  cards: Card[];
  /** Names the card that tells of the newest of it; "" when there is none. */
  token: string;
}

const NOTHING_LEFT: Leftovers = { cards: [], token: "" };

function createShareDrain(session: Session) {
  const inTurn = createQueue();
  let uploads = 0;
  let left = NOTHING_LEFT;

  async function run(uploadsWhenAsked: number): Promise<void> {
    const items = await awaitPendingFinds(() => !hasEnded(session));
    const newest = items.at(-1);
    if (!newest) left = NOTHING_LEFT;
    if (!newest || hasEnded(session)) return;

    const cards = cardsOf(session, items, left.cards);
    // Else a share that can't be saved would come between the user and the app at every run.
    const isNew = cards.some((card) => !left.cards.includes(card));
    const token = isNew ? (cards.at(-1)?.token ?? "") : left.token;
    const show = (find: ShareLanding, isUpdate: boolean, error = "") => {
      if (token && !hasEnded(session)) {
        landings.tell({ landing: { token, find, error }, isUpdate });
      }
    };
    // A share and a return to the app often come together: one attempt is for both.
    if (!isNew && uploads > uploadsWhenAsked) return;

    show(landingFromPending(newest), !isNew);
    const { saved, waiting, last } = await uploadPendingFinds(session, items);
    uploads += 1;
    left = {
      cards: cards.filter((_, at) => waiting.includes(items[at])),
      token: waiting.at(-1) === newest ? token : "",
    };
    if (last) show(landingFromFind(last), true);
    else show(landingFromPending(newest), true, "Could not save this yet.");
    // What was said on the cards goes to the finds that came of them.
    for (const { item, find } of saved) {
      const { token } = cards[items.indexOf(item)];
      shareCard(session, token).arrive(find);
    }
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
