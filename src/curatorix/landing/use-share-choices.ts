/*
 * Ties the choices made on a share's card to the find's arrival and to saving. The choices live in
 * the store of `shareCard`; the hook fills in defaults for what wasn't chosen and passes changes
 * back. `save` gives them to the card, then writes at once if the landing has an id, or else waits
 * until `useArrival` calls `write`.
 */
import { useEffect, useEffectEvent } from "react";
import { onAppActive } from "../../platform/app-life/app-state";
import { lowerKeyboard } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { isBeingRead, type SingleFind } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";
import { saysMore, shareCard, USUAL_MOOD } from "../../services/finds/share-card";
import type { ShareLanding } from "../../services/finds/share-landing";
import type { Session } from "../../services/http/session";
import { tellDone } from "../../services/tell-done";
import { useSave } from "../../services/use-save";
import { isolated } from "../../words/isolated";
import { fittingShelf } from "./shelf-match";
import { useArrival } from "./use-arrival";

interface ShareChoicesOptions {
  session: Session;
  token: string;
  landing: ShareLanding;
  /** What the server has found out about the share so far. */
  find: SingleFind | undefined;
  shelves: readonly ShelfSummary[];
  /** Why the share isn't on the server; "" while it may still get there. */
  error: string;
  onTryAgain: () => Promise<unknown>;
  onClose: () => void;
}

/** What the user says of a share, and how that reaches the server. */
export function useShareChoices({
  session,
  token,
  landing,
  find,
  shelves,
  error,
  onTryAgain,
  onClose,
}: ShareChoicesOptions) {
  const card = shareCard(session, token);
  const { chosen } = useStore(card);
  const { note = landing.note, mood = USUAL_MOOD, shelf = "" } = chosen;

  // Another share or a notice can take the card away while the user is at it.
  const leave = useEffectEvent(card.close);
  // The empty list makes this run on unmount only, and the effect event still reaches the card of
  // the latest render.
  useEffect(() => () => leave(), []);
  const hearApp = useEffectEvent((isActive: boolean) =>
    isActive ? card.appReturns() : card.appLeaves(),
  );
  useEffect(() => onAppActive((isActive) => hearApp(isActive)), []);

  const { id } = landing;
  const noteOnServer = find?.note ?? landing.note;
  const arrive = useEffectEvent(card.arrive);
  // Runs again when the server's note changes, so the card hears of that too, not only of the id.
  useEffect(() => {
    if (id) void arrive({ id, note: noteOnServer });
  }, [id, noteOnServer]);

  const close = () => {
    lowerKeyboard();
    onClose();
  };

  const saving = useSave("Could not finish saving");
  const write = () => {
    // Until the find has been read there is no fitting shelf, only "".
    const fitting = find && !isBeingRead(find) ? fittingShelf(find, shelves) : "";
    void saving.save(async () => {
      await card.save(fitting);
      // The user's own shelf wins over the fitting one, and with neither the message names
      // Curatorix. A failed `card.save` throws before any message.
      const place = chosen.shelf || fitting;
      tellDone(session, `Saved to ${place ? isolated(place) : "Curatorix"}`);
    }, close);
  };
  const { isWaiting, wait } = useArrival({ id, error, onTryAgain, onArrived: write });

  return {
    note,
    typeNote: (text: string) => card.choose({ note: text }),
    mood,
    setMood: (id: string) => card.choose({ mood: id }),
    shelf,
    setShelf: (name: string) => card.choose({ shelf: name }),
    /** Nothing of it can change any more. */
    isWriting: saving.isSaving,
    isSaving: saving.isSaving || isWaiting,
    error: saving.error || (isWaiting ? "" : error),
    save() {
      if (saving.isSaving) return;
      // After an error only what the user added counts; before one, the defaults count as well.
      // With nothing worth waiting for and no id, the card just closes.
      const isWorthWaiting = error ? saysMore(chosen) : note || mood || shelf;
      if (!id && !isWorthWaiting) return close();
      // Comes before both ways on, so the card has the choices whether it writes now or on
      // arrival.
      card.give({ note, mood, shelf });
      if (id) return write();
      card.sendAgain();
      wait();
    },
    skip() {
      if (saving.isSaving) return;
      card.waveAway();
      close();
    },
  };
}
