import { useEffect, useEffectEvent, useRef, useState } from "react";
import { lowerKeyboard } from "../../platform/keyboard";
import { draftAt } from "../../services/drafts";
import { collectionOf } from "../../services/find-media/collection-of";
import { isBeingRead, type SingleFind } from "../../services/finds/find";
import { moveFind, type ShelfSummary, updateFindNote } from "../../services/finds/finds-client";
import { noteOfCard, saveLeftNote } from "../../services/finds/left-note";
import type { ShareLanding } from "../../services/finds/share-landing";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { markLibraryChanged } from "../../services/server-data/changes";
import { composedNote } from "./composed-note";
import { fittingShelf, isSameShelf } from "./shelf-match";
import { useArrival } from "./use-arrival";

const USUAL_MOOD = "reference";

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
  const [typed, setTyped] = useState<string | null>(null);
  const [mood, setMood] = useState(USUAL_MOOD);
  const [shelf, setShelf] = useState("");
  const [isWriting, setWriting] = useState(false);
  const [failure, setFailure] = useState("");
  const isDone = useRef(false);
  const isGone = useRef(false);
  const note = composedNote(typed ?? landing.note, mood);

  /** Where the find's own page looks for what isn't saved yet. */
  const keepForLater = () => {
    if (typed?.trim()) draftAt(session.deviceKey, "note", landing.id).type(note);
  };

  const close = () => {
    if (isDone.current) return;
    isDone.current = true;
    lowerKeyboard();
    onClose();
  };

  const write = async () => {
    if (isDone.current) return;
    isDone.current = true;
    setWriting(true);
    setFailure("");
    try {
      if (note !== landing.note.trim()) {
        await updateFindNote(session, landing.id, note);
        markLibraryChanged(session.deviceKey);
      }
      const target = shelf || (find && !isBeingRead(find) ? fittingShelf(find, shelves) : "");
      if (target && !(find && isSameShelf(target, collectionOf(find)))) {
        await moveTo(session, landing.id, target);
      }
      if (isGone.current) return;
      lowerKeyboard();
      onClose();
    } catch (reason) {
      if (isGone.current) return keepForLater();
      isDone.current = false;
      setWriting(false);
      setFailure(failureText(reason, "Could not finish saving"));
    }
  };

  const { isWaiting, wait } = useArrival({ id: landing.id, error, onTryAgain, onArrived: write });

  const save = () => {
    const hasChosen = Boolean(typed?.trim() || shelf) || mood !== USUAL_MOOD;
    if (landing.id) void write();
    else if (error ? hasChosen : note || shelf) wait();
    else close();
  };

  // Another share or a notice can take the card away while the user types on it.
  const leave = useEffectEvent(() => {
    isGone.current = true;
    if (isDone.current || !typed?.trim()) return;
    if (landing.id) void saveLeftNote(session, landing.id, note);
    else noteOfCard(session, token).type(note);
  });
  useEffect(() => () => leave(), []);

  return {
    note: typed ?? landing.note,
    typeNote: setTyped,
    mood,
    setMood,
    shelf,
    setShelf,
    /** Nothing of it can change any more. */
    isWriting,
    isSaving: isWriting || isWaiting,
    error: failure || (isWaiting ? "" : error),
    save,
    skip: close,
  };
}

async function moveTo(session: Session, findId: string, shelf: string): Promise<void> {
  try {
    await moveFind(session, findId, shelf);
    markLibraryChanged(session.deviceKey);
  } catch (failure) {
    // The analysis has put it there meanwhile.
    if (!/already on that collection/i.test(failureText(failure, ""))) throw failure;
  }
}
