import { useState } from "react";
import {
  declineFriendShare,
  type FriendShare,
  keepFriendShare,
  listFriendShares,
} from "../../services/finds/friend-shares-client";
import type { Session } from "../../services/http/session";
import { markLibraryChanged, removeItem, type ServerKey } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";
import { useSave } from "../../services/use-save";

const NO_SHARES: FriendShare[] = [];

/** What friends have sent, until the user keeps or declines it: one at a time. */
export function useFriendShares(session: Session, isShown: boolean) {
  const queryKey: ServerKey = [session.deviceKey, "friend shares"];
  const { answer, reload } = useAnswer({
    queryKey,
    enabled: isShown,
    ask: async () => ({ items: await listFriendShares(session) }),
    failed: "Could not load what friends have shared",
  });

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
      // The friend may have taken it back: then it doesn't stay in the list.
      await send().catch((failure: unknown) => {
        void reload();
        throw failure;
      });
      removeItem(queryKey, id);
    });
  }

  return {
    reload() {
      forgetFailure();
      return reload();
    },
    /** Of the answer that failed last. */
    error: keeping.error || declining.error,
    /** What the pages that list the shares are given. */
    inbox: {
      friendShares: answer?.items ?? NO_SHARES,
      keepingShareId: keeping.isSaving ? shareId : null,
      decliningShareId: declining.isSaving ? shareId : null,
      onKeepFriendShare: (id: string) =>
        answerShare(id, keeping, async () => {
          await keepFriendShare(session, id);
          markLibraryChanged(session.deviceKey);
        }),
      onDeclineFriendShare: (id: string) =>
        answerShare(id, declining, () => declineFriendShare(session, id)),
    },
  };
}
