import { createStore } from "../../platform/store";
import type { Session } from "../http/session";
import { keptByAccount } from "../kept";
import { composedNote } from "./composed-note";
import { findEdits, findTexts, saveLeftTexts } from "./find-texts";
import type { ShareLanding } from "./share-landing";

/** What the user says of something that was shared. */
export interface ShareChoices {
  note: string;
  /** The id of a mood, "" for none. */
  mood: string;
  /** "" leaves the choice to the app. */
  shelf: string;
}

export const USUAL_MOOD = "reference";

interface Card {
  /** What was touched, or given to Save. */
  chosen: Partial<ShareChoices>;
  /** Whether the find is to have it: what is only "chosen" goes with a card that is waved away. */
  state: "" | "chosen" | "given";
  /** On screen, where what fails is told. */
  isOpen: boolean;
  /** What the share has become on the server, once it is there. */
  find?: Pick<ShareLanding, "id" | "note">;
}

const cardOf = keptByAccount(() => createStore<Card>({ chosen: {}, state: "", isOpen: false }));

/**
 * What is chosen on a share's card, by the card's token. The card can go before the share has become a
 * find: then it waits here, and is the find's own edit from then on.
 */
export function shareCard(session: Session, token: string) {
  const { get, change, subscribe } = cardOf(session, token);

  /** `fittingShelf` is for a share whose shelf is left to the app. */
  function giveToFind(find: NonNullable<Card["find"]>, fittingShelf = ""): void {
    const { note, mood, shelf } = get().chosen;
    const edits = findEdits(session, find.id);
    if (note?.trim() || mood !== undefined) {
      edits.type("note", find.note, composedNote(note ?? find.note, mood ?? USUAL_MOOD));
    }
    if (shelf !== undefined) edits.type("shelf", "", shelf || fittingShelf);
    change({ state: "" });
  }

  /** Without a card that would tell how it goes. */
  function bringAlong(): void {
    const { find, state, isOpen } = get();
    if (!find || isOpen) return;
    if (state === "given") giveToFind(find);
    void saveLeftTexts(session, find.id);
  }

  return {
    get,
    subscribe,
    choose(choice: Partial<ShareChoices>) {
      const { chosen, state } = get();
      change({ chosen: { ...chosen, ...choice }, state: state || "chosen" });
    },
    /** From now on the find is to have it, whatever becomes of the card. */
    give: (choices: ShareChoices) => change({ chosen: choices, state: "given" }),
    /** The share is on the server. */
    arrive({ id, note }: NonNullable<Card["find"]>) {
      change({ find: { id, note } });
      bringAlong();
    },
    /** Has the find hold what was given; fails as the server does. */
    async save(fittingShelf: string): Promise<void> {
      const { find } = get();
      if (!find) return;
      giveToFind(find, fittingShelf);
      await findEdits(session, find.id).save(findTexts(session, find.id));
    },
    open: () => change({ isOpen: true }),
    /** The user wants none of what wasn't given yet. */
    waveAway() {
      if (get().state === "chosen") change({ chosen: {}, state: "" });
    },
    /** Whatever has taken its place: what was chosen goes along. */
    close() {
      const { chosen, state } = get();
      change({ isOpen: false, state: state === "chosen" && saysMore(chosen) ? "given" : state });
      bringAlong();
    },
  };
}

/** Whether the user has said anything that the card didn't say by itself. */
export const saysMore = ({ note = "", mood = USUAL_MOOD, shelf }: Partial<ShareChoices>): boolean =>
  Boolean(note.trim() || shelf) || mood !== USUAL_MOOD;
