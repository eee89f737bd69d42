import { createStore } from "../../platform/store";
import { hasEnded } from "../http/ended-sessions";
import type { Session } from "../http/session";
import { keptByAccount } from "../kept";
import { composedNote } from "./composed-note";
import { findEdits, saveLeftTexts, saveTexts } from "./find-texts";
import type { ShareLanding } from "./share-landing";
import { changeShare, isSameItem, type PendingFind, type ShareChoices } from "./share-queue";

export const USUAL_MOOD = "reference";

/** How often a share is sent by itself that is refused for what may pass. A photo costs its user each time. */
const CHANCES = 3;

interface Card {
  /** What was touched, or given to Save. */
  chosen: Partial<ShareChoices>;
  /** Whether the find is to have it: what is only "chosen" goes with a card that is waved away. */
  state: "" | "chosen" | "given";
  /** As it waits in the queue, with what was given of it. */
  share?: PendingFind;
  /** There was a no to the share: it is sent again by a press, or after the next start. */
  isRefused?: boolean;
  /** At how many more chances it is sent by itself all the same. */
  chancesLeft?: number;
  /** What the share has become on the server, once it is there. */
  find?: Pick<ShareLanding, "id" | "note">;
}

const cardOf = keptByAccount(() => createStore<Card>({ chosen: {}, state: "" }));

/**
 * What is chosen on a share's card, by the card's token. The card can go before the share has become a
 * find: then it waits here, and beside the share for the app's next start, and is the find's own edit from
 * then on.
 */
export function shareCard(session: Session, token: string) {
  const { get, change, subscribe } = cardOf(session, token);

  /** `fittingShelf` is for a share whose shelf is left to the app. Gives the find's note as it reads then. */
  function typeOnFind(find: NonNullable<Card["find"]>, fittingShelf = ""): string {
    const { note, mood, shelf } = get().chosen;
    const edits = findEdits(session, find.id);
    if (shelf !== undefined) edits.type("shelf", "", shelf || fittingShelf);
    if (!note?.trim() && mood === undefined) return find.note;
    const composed = composedNote(note ?? find.note, mood ?? USUAL_MOOD);
    edits.type("note", find.note, composed);
    return composed;
  }

  function giveToFind(find: NonNullable<Card["find"]>, fittingShelf = ""): void {
    const note = typeOnFind(find, fittingShelf);
    // What is said from now on stands on it.
    change({ find: { ...find, note }, state: "" });
  }

  /** Has the share wait in the queue with this said of it. */
  function sayInQueue(said: Partial<ShareChoices>): void {
    const { share } = get();
    const now = { ...share, ...said };
    if (!share || isSameItem(share, now) || hasEnded(session)) return;
    change({ share: now });
    // A full store takes nothing away: it is known here, too.
    changeShare(share, now).catch(() => {});
  }

  /** From now on the find is to have it, whatever becomes of the card or the app. */
  function give(chosen: Partial<ShareChoices>): void {
    change({ chosen, state: "given" });
    sayInQueue(chosen);
  }

  /** Tells whether the server has what was given. What is merely chosen waits for its user. */
  async function bringAlong(): Promise<boolean> {
    const { find, state } = get();
    if (!find) return true;
    if (state === "given") giveToFind(find);
    // Nothing is left to be said for who has signed out meanwhile.
    else if (hasEnded(session)) return true;
    const isThere = await saveLeftTexts(session, find.id);
    // More may have been given meanwhile.
    return isThere && get().state === "given" ? bringAlong() : isThere;
  }

  return {
    get,
    subscribe,
    /** For a share in the queue. What was given of it before the app was ended holds still. */
    standFor(share: PendingFind) {
      const { note, mood, shelf } = share;
      const isGiven = (note ?? mood ?? shelf) !== undefined;
      change({ share, ...(isGiven && { chosen: { note, mood, shelf }, state: "given" }) });
    },
    choose(choice: Partial<ShareChoices>) {
      const { chosen, state } = get();
      change({ chosen: { ...chosen, ...choice }, state: state || "chosen" });
    },
    give,
    /** The share is on the server; tells whether what was given of it is there, too. */
    arrive({ id, note }: NonNullable<Card["find"]>): Promise<boolean> {
      if (!get().find) change({ find: { id, note } });
      return bringAlong();
    },
    /** There is a no to the share: for good, or for a reason that may have passed by the next chance. */
    refuse(isForGood: boolean) {
      const { chancesLeft = CHANCES } = get();
      change({ isRefused: true, chancesLeft: isForGood ? 0 : chancesLeft - 1 });
    },
    /** What was in its way may have gone. */
    takeChance() {
      const { chancesLeft = 0 } = get();
      if (chancesLeft > 0) change({ isRefused: false });
    },
    /** Its user asks for it once more. */
    sendAgain: () => change({ isRefused: false }),
    /** The share leaves the queue: gives it as it waited there. */
    leaveQueue(): PendingFind | undefined {
      const { share } = get();
      change({ share: undefined });
      return share;
    },
    /** Has the find hold what was given; fails as the server does. */
    async save(fittingShelf: string): Promise<void> {
      const { find } = get();
      if (!find) return;
      giveToFind(find, fittingShelf);
      await saveTexts(session, find.id);
    },
    /** Behind other apps the phone may end this one: what is chosen goes along if it does. */
    appLeaves() {
      const { chosen, state, find } = get();
      if (state !== "chosen" || !saysMore(chosen)) return;
      if (find) typeOnFind(find);
      else sayInQueue(chosen);
    },
    /** It hasn't, and the choice is the user's again. */
    appReturns() {
      const { state, find } = get();
      if (state !== "chosen") return;
      if (find) findEdits(session, find.id).leave();
      else sayInQueue({ note: undefined, mood: undefined, shelf: undefined });
    },
    /** The user wants none of what wasn't given yet. */
    waveAway() {
      if (get().state === "chosen") change({ chosen: {}, state: "" });
    },
    /** Whatever has taken its place: what was chosen goes along. */
    close() {
      const { chosen, state } = get();
      if (state === "given" || (state === "chosen" && saysMore(chosen))) give(chosen);
      void bringAlong();
    },
  };
}

/** Whether the user has said anything that the card didn't say by itself. */
export const saysMore = ({ note = "", mood = USUAL_MOOD, shelf }: Partial<ShareChoices>): boolean =>
  Boolean(note.trim() || shelf) || mood !== USUAL_MOOD;
