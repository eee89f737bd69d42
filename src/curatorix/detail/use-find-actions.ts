import { share } from "../../platform/share";
import { isShareCancelled } from "../../platform/share-cancelled";
import { answerOrLook } from "../../services/answer-or-look";
import { type Find, isBeingRead } from "../../services/finds/find";
import { deleteOnce, makeOnce } from "../../services/finds/find-deeds";
import { enrichFind, getFind, keepFind } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { openOnWeb } from "../../services/open-on-web";
import { useSaves } from "../../services/use-saves";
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
  const { saving, error, complain, save } = useSaves();
  const working: FindWork =
    (["keep", "delete"] as const).find((work) => saving.includes(work)) ?? "";

  return {
    error,
    working,
    /** Takes the last error away. */
    calm: () => complain(""),
    noting: {
      isSaving: saving.includes("note"),
      save: (job: () => Promise<unknown>) => save("note", "Could not save the note", job),
    },
    keep() {
      if (!find) return;
      const { id, url, text } = find;
      const isCopy = (other: Find) => other.url === url && other.text === text;
      const keep = async () => shown.replace(await makeOnce(session, "keep", id, keepFind, isCopy));
      void save("keep", "Could not save to Curatorix", keep, onKept);
    },
    remove() {
      if (!find) return;
      void save("delete", "Delete failed", () => deleteOnce(session, find.id), onDeleted);
    },
    reanalyze() {
      if (!find) return;
      const lookIfRead = async () => {
        const now = await getFind(session, find.id);
        return isBeingRead(now) ? now : null;
      };
      const renew = () =>
        shown.renew(() => answerOrLook(() => enrichFind(session, find.id), lookIfRead));
      void save("renew", "Could not re-analyze this save", renew);
    },
    async share(): Promise<void> {
      await share({ title: find?.title || "Find", message: url, url }).catch((failure) =>
        isShareCancelled(failure) ? undefined : openOnWeb(url),
      );
    },
    open: () => openOnWeb(url),
  };
}
