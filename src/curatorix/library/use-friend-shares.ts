import { answerShareOnce } from "../../services/finds/find-deeds";
import { listFriendShares } from "../../services/finds/friend-shares-client";
import type { Session } from "../../services/http/session";
import { useAnswer, type When } from "../../services/server-data/use-answer";
import { useSaves } from "../../services/use-saves";

/** What friends have sent. Each page that lists it asks for it anew when it opens. */
export const useFriendShares = (session: Session, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: [session.deviceKey, "friend shares"],
    ask: async () => ({ items: await listFriendShares(session) }),
    failed: "Could not load what friends have shared",
  });

/** Keeps or declines what friends have sent, whichever page lists it. */
export function useShareAnswers(session: Session) {
  const { saving, error, complain, save } = useSaves();

  const partOf = (way: "keep" | "decline", id: string) => `${way} ${id}`;
  const answerBy = (way: "keep" | "decline", failed: string) => (id: string) =>
    save(partOf(way, id), failed, () => answerShareOnce(session, id, way));

  return {
    forgetFailure: () => complain(""),
    /** Of the answer that failed last. */
    error,
    /** What the pages that list the shares are given. */
    inbox: {
      isKeepingShare: (id: string) => saving.includes(partOf("keep", id)),
      isDecliningShare: (id: string) => saving.includes(partOf("decline", id)),
      onKeepFriendShare: answerBy("keep", "Could not keep"),
      onDeclineFriendShare: answerBy("decline", "Could not decline"),
    },
  };
}
