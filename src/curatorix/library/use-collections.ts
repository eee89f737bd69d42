import { useEffect, useMemo, useRef, useState } from "react";
import { serverNow } from "../../platform/server-clock";
import { type Find, isBeingRead } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { markLibraryChanged } from "../../services/server-data/changes";
import { useOpening } from "../../services/server-data/use-opening";
import { readingLooks } from "../reading-looks";
import { useLibrary } from "../use-library";
import { shelfCards } from "./shelf-cards";

const NO_FINDS: Find[] = [];
const NO_SHELVES: ShelfSummary[] = [];

/** The newest finds and all shelves, which follow what KIRU reads. */
export function useCollections(session: Session) {
  const { answer, error, isLoading, load, reload } = useLibrary(session);
  const finds = answer?.items ?? NO_FINDS;
  const summaries = answer?.shelves ?? NO_SHELVES;
  useReadingWatch(session, finds);
  const cards = useMemo(() => shelfCards(summaries, finds, serverNow()), [summaries, finds]);
  const hasNothing = finds.length === 0 && cards.length === 0;
  // The first save may be on its way, too.
  const isBusy = useOpening(hasNothing && isLoading && !error);
  return {
    finds,
    summaries,
    cards,
    /** The cards once they are known; fails when they can't be loaded. */
    async loadCards() {
      const { shelves, items } = await load();
      return shelfCards(shelves, items, serverNow());
    },
    error,
    reload,
    isBusy,
  };
}

/** Asks again and again while new finds are being read, and then tells the other lists. */
function useReadingWatch(session: Session, finds: readonly Find[]): void {
  const reading = useMemo(() => finds.filter(isBeingRead).map(({ id }) => id), [finds]);
  const [nextLook] = useState(() => readingLooks());
  useLibrary(session, { refetchInterval: () => nextLook(reading.join()) });

  const before = useRef(reading);
  useEffect(() => {
    const hasEnded = before.current.some((id) => !reading.includes(id));
    before.current = reading;
    if (hasEnded) markLibraryChanged(session.deviceKey);
  }, [reading, session.deviceKey]);
}
