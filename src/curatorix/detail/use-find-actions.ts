import { useEffect, useRef, useState } from "react";
import { isWebAddress } from "../../assistant/web-address";
import { openAddress } from "../../platform/app-life/links";
import { share } from "../../platform/share";
import { isShareCancelled } from "../../platform/share-cancelled";
import { createStore, useStore } from "../../platform/store";
import { draftAt } from "../../services/drafts";
import type { SingleFind } from "../../services/finds/find";
import { deleteFind, enrichFind, keepFind } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { useAttempts } from "./use-attempts";
import type { useFind } from "./use-find";

/** Which of the two is under way that leave another find, or none, in the place of this one. */
export type FindWork = "" | "keep" | "delete";

interface FindActionsOptions {
  session: Session;
  shown: ReturnType<typeof useFind>;
  onChanged: () => void;
  onKept: () => void;
  onDeleted: () => void;
}

/** Saves of others may hold an address that would have another app do something. */
const openOnWeb = async (url: string): Promise<void> => {
  if (isWebAddress(url)) await openAddress(url).catch(() => {});
};

/** What the user does with a find on its page. */
export function useFindActions(options: FindActionsOptions) {
  const { session, shown, onChanged, onKept, onDeleted } = options;
  const { find } = shown;
  const { error, attempt } = useAttempts();
  // A second press can come before the next drawing.
  const [working] = useState(() => createStore<FindWork>(""));
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  async function work(kind: FindWork, failed: string, job: (id: string) => Promise<void>) {
    if (!find || working.get()) return;
    working.set(kind);
    await attempt(failed, () => job(find.id));
    working.set("");
  }

  /** The library hears of a change even when the page has been left meanwhile. */
  async function change(changed: SingleFind): Promise<void> {
    await shown.replace(changed);
    onChanged();
  }

  function leaveDeleted(id: string): void {
    draftAt(session.deviceKey, "note", id).forget();
    shown.forget();
    onChanged();
    if (isOpen.current) onDeleted();
  }

  return {
    error,
    attempt,
    working: useStore(working),
    change,
    leaveDeleted,
    keep: () =>
      work("keep", "Could not save to Curatorix", async (id) => {
        await change(await keepFind(session, id));
        onKept();
      }),
    remove: () =>
      work("delete", "Delete failed", async (id) => {
        await deleteFind(session, id);
        leaveDeleted(id);
      }),
    reanalyze: () =>
      attempt("Could not re-analyze this save", async () => {
        if (find) await shown.renew(() => enrichFind(session, find.id));
      }),
    async share(): Promise<void> {
      const url = find?.url.trim();
      if (!url) return;
      await share({ title: find?.title || "Find", message: url, url }).catch((failure) =>
        isShareCancelled(failure) ? undefined : openOnWeb(url),
      );
    },
    open: () => openOnWeb(find?.url.trim() ?? ""),
  };
}
