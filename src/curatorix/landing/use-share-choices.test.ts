/*
 * Walks three shares in turn through random typing, choosing, saving, skipping, interruptions and
 * late arrivals, then checks what the server has for each. One seed drives one walk: `dice` rolls
 * the steps, the waits and the slow network. Beside each call on the hook, `say` and `hear` keep a
 * small model of the share in `Shared`. Once the network is calm and enough time has passed, that
 * model is compared with the server's finds and with the requests that arrived.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useState } from "react";
import { composedNote } from "../../services/finds/composed-note";
import { createFind, getFind } from "../../services/finds/finds-client";
import { shareCard } from "../../services/finds/share-card";
import {
  landingFromFind,
  landingFromPending,
  type ShareLanding,
} from "../../services/finds/share-landing";
import type { ShareChoices } from "../../services/finds/share-queue";
import type { Session } from "../../services/http/session";
import { forgetKept } from "../../services/kept";
import { forgetEdits } from "../../services/saved-texts/saved-texts";
import { forgetAnswers } from "../../services/server-data/changes";
import {
  dice,
  keepServerInTime,
  slowNetwork,
  startServer,
  walkSeeds,
} from "../../services/testing";
import { pass, passSlowly } from "../../ui/testing";
import { useShareChoices } from "./use-share-choices";
import { useSharedFind } from "./use-shared-find";

// Each walk uses the tokens "first", "second" and "third" again, so what is kept outside the hook
// has to go before the next seed.
afterEach(() => {
  forgetKept();
  forgetEdits();
  forgetAnswers();
});

/** What somebody shared, and what the walk knows of it. */
interface Shared {
  token: string;
  /** On the server from the start; the app hears of it when it `isThere`. */
  find: ShareLanding;
  isThere: boolean;
  error: string;
  /** What its find is to have in the end. */
  given: ShareChoices | null;
  /** Every shelf that was ever given: one may have arrived before the choice was taken back. */
  shelves: string[];
  /** Something was chosen since. */
  isNew: boolean;
  /** What is chosen still goes along with what was given: the find doesn't have it yet. */
  isSaving: boolean;
}

const MOODS = ["inspo", "reference", "later", ""];
const SHELVES = ["Places", "Other", "Sunday", ""];

/**
 * Plays the card's screen. Before `isThere` the landing is made from the url alone and may carry
 * an error; afterwards it is the find itself and the error is gone.
 */
function useCard(session: Session, share: Shared) {
  const landing = share.isThere ? share.find : landingFromPending({ url: share.find.url });
  const [isClosed, setClosed] = useState(false);
  const choices = useShareChoices({
    session,
    token: share.token,
    landing,
    find: useSharedFind(session, landing.id),
    shelves: [],
    error: share.isThere ? "" : share.error,
    // Trying again takes a second and brings nothing by itself: a share arrives only through
    // `hear`.
    onTryAgain: () => new Promise<void>((done) => setTimeout(done, 1000)),
    onClose: () => setClosed(true),
  });
  return { ...choices, isClosed };
}

test.each(walkSeeds())("walk %i: each share has what it was given last", async (seed) => {
  const roll = dice(seed);
  // A roll of 0.6 over the four moods gives index 2, "later".
  const oneOf = (items: readonly string[]) => items[Math.floor(roll() * items.length)] ?? "";
  const { session, controls } = startServer("leo@kiru.example");
  keepServerInTime(controls);
  const shares: Shared[] = [];
  for (const token of ["first", "second", "third"]) {
    const making = createFind(session, { url: `https://my.example/${token}-slow-bread-recipe` });
    await pass();
    const find = landingFromFind(await making);
    shares.push({
      token,
      find,
      isThere: false,
      error: "",
      given: null,
      shelves: [],
      isNew: false,
      isSaving: false,
    });
  }
  const network = slowNetwork(roll);

  const say = (share: Shared, { note, mood, shelf }: ShareChoices) => {
    share.given = { note, mood, shelf };
    share.shelves.push(shelf);
    share.isNew = false;
  };
  // Goes to the share's card directly, not through the hook, so a share can arrive after its
  // screen has been closed.
  const hear = (share: Shared) => {
    share.isThere = true;
    share.isSaving = false;
    act(() => void shareCard(session, share.token).arrive(share.find));
  };

  for (const share of shares) {
    const open = () => renderHook(() => useCard(session, share));
    let card = open();
    const choices = () => card.result.current;
    // While an earlier save still waits for the find, a later choice counts as given at once.
    // Otherwise it stays merely new until it is saved or the card is taken away.
    const choose = (change: () => void) => {
      act(change);
      share.isNew = true;
      if (share.isSaving) say(share, choices());
    };
    // The choices are read before the unmount, since leaving the card gives what was chosen since.
    const takeAway = () => {
      if (share.isNew) say(share, choices());
      share.isSaving = share.given !== null && !share.isThere;
      card.unmount();
    };

    choose(() => choices().typeNote("begun"));
    for (let step = 0; step < 16 && !choices().isClosed; step += 1) {
      // One roll picks the step: 0.05 interrupts, 0.2 brings news of a share, 0.55 sets a mood,
      // 0.8 saves and 0.97 skips. While the card is writing, the steps from 0.3 up do nothing but
      // wait.
      const what = roll();
      if (what < 0.1) {
        // A notice takes the screen, and gives it back.
        takeAway();
        await passSlowly(roll() * 4000);
        card = open();
      } else if (what < 0.3) {
        // The first share not yet there, which may be an earlier one than the card on the screen.
        const late = shares.find(({ isThere }) => !isThere);
        if (late && roll() < 0.6) hear(late);
        else if (late) late.error = "Could not save this yet.";
        card.rerender({});
      } else if (!choices().isWriting) {
        if (what < 0.5) choose(() => choices().typeNote(`${choices().note} w${step}`));
        else if (what < 0.6) choose(() => choices().setMood(oneOf(MOODS)));
        else if (what < 0.7) choose(() => choices().setShelf(oneOf(SHELVES)));
        else if (what < 0.95) {
          // Recorded before saving, because `save` may close the card.
          say(share, choices());
          share.isSaving = !share.isThere;
          act(() => choices().save());
        } else {
          share.isNew = false;
          act(() => choices().skip());
        }
      }
      // About a third of the steps follow at once, so that actions also meet within the same
      // moment.
      await passSlowly(roll() < 0.35 ? 0 : roll() * 2500);
    }
    takeAway();
  }

  network.isCalm = true;
  for (const share of shares) if (!share.isThere) hear(share);
  await pass(20 * 60_000);

  for (const { find, given, shelves } of shares) {
    const asked = getFind(session, find.id);
    await pass(10);
    const { note, category } = await asked;
    expect(note).toBe(given ? composedNote(given.note, given.mood) : "");
    // A shelf given last must be the one. With "Places" given first and "" last, the find may be
    // on "Recipes", on "Places" or on none.
    expect(given?.shelf ? [given.shelf] : ["Recipes", ...shelves]).toContain(category);
    const notes = network.arrived
      .filter(({ method, url }) => method === "PATCH" && url.endsWith(find.id))
      .map(({ body }) => body);
    // No request may repeat the one just before it: bodies A, B, A pass, but A, A fails.
    expect(notes.filter((body, at) => body === notes[at - 1])).toEqual([]);
  }
});
