import { shareCard } from "../../services/finds/share-card";
import {
  landingFromFind,
  landingFromPending,
  type ShareLanding,
} from "../../services/finds/share-landing";
import type { Session } from "../../services/http/session";
import { createQueue } from "../../services/queue";
import { markLibraryChanged } from "../../services/server-data/changes";
import type { LandedShare } from "../parked-intents";
import { landingToken } from "./landing-token";
import {
  holdsMore,
  type PendingFind,
  restorePendingFinds,
  takePendingFindsWithRetry,
} from "./share-queue";
import { type Upload, uploadPendingFinds } from "./upload-shares";

interface Surroundings {
  session: () => Session | null;
  /** Opens a card, or changes it if it is still open. */
  showLanding: (landing: LandedShare, isUpdate: boolean) => void;
}

/** What a run leaves to the same user's next one. */
interface Leftovers {
  deviceKey: string;
  /** What couldn't be saved. */
  unsaved: PendingFind[];
  /** What of it couldn't even be put back into the queue. */
  held: PendingFind[];
  /** Names the card that tells of the newest of it; "" when there is none. */
  token: string;
  /** Every card that was opened for what isn't saved yet, the oldest first. */
  cards: { item: string; token: string }[];
}

const nothingLeft = (deviceKey: string): Leftovers => ({
  deviceKey,
  unsaved: [],
  held: [],
  token: "",
  cards: [],
});

/** What was chosen on the cards goes to the finds that came of them. */
function tellCards(session: Session, saved: Upload["saved"], cards: Leftovers["cards"]): void {
  for (const { item, find } of saved) {
    const at = cards.findIndex((card) => card.item === JSON.stringify(item));
    if (at < 0) continue;
    const [{ token }] = cards.splice(at, 1);
    shareCard(session, token).arrive(find);
  }
}

/**
 * Makes what saves everything that was shared into the app, and shows the newest of it. Runs take
 * turns; a share that can't be saved waits in the queue for the next one.
 */
export function createShareDrain({ session, showLanding }: Surroundings) {
  const inTurn = createQueue();
  let uploads = 0;
  let left = nothingLeft("");

  const putBack = async (unsaved: PendingFind[], token: string) => {
    left = { ...left, unsaved, held: unsaved, token };
    await restorePendingFinds(unsaved);
    left.held = [];
  };

  async function run(uploadsWhenAsked: number): Promise<void> {
    const current = session();
    if (!current) return;
    const { deviceKey } = current;
    const isSignedIn = () => session()?.deviceKey === deviceKey;
    if (left.deviceKey !== deviceKey) left = nothingLeft(deviceKey);

    const items = [...left.held, ...(await takePendingFindsWithRetry(isSignedIn))];
    const newest = items.at(-1);
    if (!newest) left = nothingLeft(deviceKey);
    // Nobody gets what was shared by somebody who has signed out meanwhile.
    if (!newest || !isSignedIn()) return;

    // Else a share that can't be saved would come between the user and the app at every run.
    const isNew = holdsMore(items, left.unsaved);
    const token = isNew ? landingToken(Date.now(), Math.random()) : left.token;
    const show = (find: ShareLanding, isUpdate: boolean, error = "") => {
      if (token) showLanding({ token, find, error }, isUpdate);
    };
    // A share and a return to the app often come together: one attempt is for both.
    if (!isNew && uploads > uploadsWhenAsked) return putBack(items, token);

    show(landingFromPending(newest), !isNew);
    if (isNew) left.cards.push({ item: JSON.stringify(newest), token });
    const { saved, failed, last } = await uploadPendingFinds(current, items);
    uploads += 1;
    if (saved.length > 0) markLibraryChanged(deviceKey);
    if (!isSignedIn()) return;
    // When the store refuses twice, the next run still has them.
    await putBack(failed, failed.at(-1) === newest ? token : "").catch(() => {});
    if (last) show(landingFromFind(last), true);
    else show(landingFromPending(newest), true, "Could not save this yet.");
    tellCards(current, saved, left.cards);
  }

  return (): Promise<void> => {
    const uploadsWhenAsked = uploads;
    return inTurn(() => run(uploadsWhenAsked)).catch(() => {});
  };
}
