import { useEffect, useMemo, useState } from "react";
import { steadyNow } from "../../platform/steady-clock";
import { createStore, useStore } from "../../platform/store";
import { isBeingRead, type SingleFind } from "../../services/finds/find";
import { getFind, listRelatedFinds } from "../../services/finds/finds-client";
import { findKey, showFind, showInLists } from "../../services/finds/show-find";
import { isRefusal, isShutOut } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { markLibraryChanged, reloadLists } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";
import { readingLooks } from "../reading-looks";
import { type ReanalyseWatch, startWatch, watchAnswer, withRunning } from "./reanalysis-watch";

/** A find as the server has it now: asked for again while its source is being read. */
export function useFind(session: Session, findId: string) {
  const { apiBaseUrl, deviceKey } = session;
  const [id, setId] = useState(findId);
  const [watch] = useState(() => createStore<ReanalyseWatch | null>(null));
  const isWatching = useStore(watch) !== null;
  const [nextLook] = useState(() => readingLooks());
  const queryKey = findKey(session, id);

  function heed(find: SingleFind): void {
    const waiting = watch.get();
    if (!waiting) return;
    const next = watchAnswer(waiting, find, steadyNow());
    watch.set(typeof next === "string" ? null : next);
  }

  /** They still name a find that is gone. */
  function tellLists(failure: unknown): never {
    if (isShutOut(failure)) markLibraryChanged(deviceKey);
    throw failure;
  }

  const { answer, error, isFirstLoad, reload } = useAnswer({
    queryKey,
    async ask() {
      // No page shows the related finds yet.
      const related = listRelatedFinds(session, id).catch(() => []);
      const [find] = await Promise.all([getFind(session, id).catch(tellLists), related]);
      heed(find);
      return find;
    },
    failed: "Could not open this save",
    refetchInterval({ state: { data: find } }) {
      const isReading = find?.mine && (watch.get() !== null || isBeingRead(find));
      return nextLook(isReading ? `${find.id} ${watch.get()?.started}` : "");
    },
  });

  useEffect(() => {
    if (answer) showInLists({ apiBaseUrl, deviceKey }, answer);
  }, [apiBaseUrl, deviceKey, answer]);

  /** Shows the find as a change has left it, or as the copy that has taken its place. */
  function replace(find: SingleFind): void {
    showFind(session, find);
    setId(find.id);
  }

  return {
    find: useMemo(
      () => (answer && isWatching ? withRunning(answer) : answer),
      [answer, isWatching],
    ),
    error,
    isFirstLoad,
    reload,
    replace,
    /** Shows the find as being read until there is the analysis that `ask` asks for. */
    async renew(ask: () => Promise<SingleFind>): Promise<void> {
      if (!answer || watch.get()) return;
      const waiting = startWatch(answer, steadyNow());
      watch.set(waiting);
      const isLatest = () => watch.get()?.started === waiting.started;
      try {
        const find = await ask();
        if (!isLatest()) return;
        heed(find);
        replace(find);
      } catch (failure) {
        if (!isLatest()) return;
        watch.set(null);
        // What is refused was offered by an old record.
        if (isRefusal(failure)) reloadLists(queryKey);
        throw failure;
      }
    },
  };
}
