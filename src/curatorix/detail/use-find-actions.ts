import { share } from "../../platform/share";
import { isShareCancelled } from "../../platform/share-cancelled";
import type { Find } from "../../services/finds/find";
import { deleteOnce, makeOnce } from "../../services/finds/find-deeds";
import { enrichFind, keepFind } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { openOnWeb } from "../../services/open-on-web";
import { useSave } from "../../services/use-save";
import type { useFind } from "./use-find";

/** Which of the two is under way that leave another find, or none, in the place of this one. */
export type FindWork = "" | "keep" | "delete";

interface FindActionsOptions {
  session: Session;
  shown: ReturnType<typeof useFind>;
  onKept: () => void;
  onDeleted: () => void;
}

/** What the user does with a find on its page. */
export function useFindActions(options: FindActionsOptions) {
  const { session, shown, onKept, onDeleted } = options;
  const { find } = shown;
  const url = find?.url.trim() ?? "";
  const keeping = useSave("Could not save to Curatorix");
  const deleting = useSave("Delete failed");
  const renewing = useSave("Could not re-analyze this save");
  const noting = useSave("Could not save the note");
  const saves = [keeping, deleting, renewing, noting];

  /** One line tells of the last failure: whatever is done next takes it away. */
  const calm = () => {
    for (const { complain } of saves) complain("");
  };

  const working: FindWork = keeping.isSaving ? "keep" : deleting.isSaving ? "delete" : "";

  return {
    error: saves.map(({ error }) => error).find(Boolean) ?? "",
    working,
    calm,
    noting: {
      isSaving: noting.isSaving,
      save(job: () => Promise<unknown>): Promise<void> {
        calm();
        return noting.save(job);
      },
    },
    keep() {
      if (!find) return;
      calm();
      const { id, url, text } = find;
      const isCopy = (other: Find) => other.url === url && other.text === text;
      void keeping.save(async () => {
        await shown.replace(await makeOnce(session, "keep", id, keepFind, isCopy));
      }, onKept);
    },
    remove() {
      if (!find) return;
      calm();
      void deleting.save(async () => {
        await deleteOnce(session, find.id);
        shown.forget();
      }, onDeleted);
    },
    reanalyze() {
      if (!find) return;
      calm();
      void renewing.save(() => shown.renew(() => enrichFind(session, find.id)));
    },
    async share(): Promise<void> {
      await share({ title: find?.title || "Find", message: url, url }).catch((failure) =>
        isShareCancelled(failure) ? undefined : openOnWeb(url),
      );
    },
    open: () => openOnWeb(url),
  };
}
