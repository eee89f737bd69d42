import { useState } from "react";
import { answerShareOnce } from "../../services/finds/find-deeds";
import { listFriendShares } from "../../services/finds/friend-shares-client";
import type { Session } from "../../services/http/session";
import { removeItem, type ServerKey } from "../../services/server-data/changes";
import { useAnswer, type When } from "../../services/server-data/use-answer";
import { useSave } from "../../services/use-save";

const sharesKey = ({ deviceKey }: Session): ServerKey => [deviceKey, "friend shares"];

/** What friends have sent. Each page that lists it asks for it anew when it opens. */
export const useFriendShares = (session: Session, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: sharesKey(session),
    ask: async () => ({ items: await listFriendShares(session) }),
    failed: "Could not load what friends have shared",
  });

/** Keeps or declines what friends have sent: one at a time, whichever page lists it. */
export function useShareAnswers(session: Session) {
  const [shareId, setShareId] = useState("");
  const keeping = useSave("Could not keep");
  const declining = useSave("Could not decline");
  const isBusy = keeping.isSaving || declining.isSaving;

  const forgetFailure = () => {
    keeping.complain("");
    declining.complain("");
  };

  function answerShare(id: string, { save }: typeof keeping, send: () => Promise<void>): void {
    if (isBusy) return;
    setShareId(id);
    forgetFailure();
    void save(async () => {
      await send();
      removeItem(sharesKey(session), id);
    });
  }

  return {
    forgetFailure,
    /** Of the answer that failed last. */
    error: keeping.error || declining.error,
    /** What the pages that list the shares are given. */
    inbox: {
      keepingShareId: keeping.isSaving ? shareId : null,
      decliningShareId: declining.isSaving ? shareId : null,
      onKeepFriendShare: (id: string) =>
        answerShare(id, keeping, () => answerShareOnce(session, id, "keep")),
      onDeclineFriendShare: (id: string) =>
        answerShare(id, declining, () => answerShareOnce(session, id, "decline")),
    },
  };
}
