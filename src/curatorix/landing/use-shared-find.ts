import { useRef, useState } from "react";
import { isBeingRead } from "../../services/finds/find";
import { enrichFind, getFind } from "../../services/finds/finds-client";
import { findKey } from "../../services/finds/show-find";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { readingLooks } from "../reading-looks";

const FIRST_LOOKS_MS = 1400;

/** Follows how the server reads what was just saved. Without an id nothing is saved yet. */
export function useSharedFind(session: Session, findId: string) {
  const readAnew = useRef("");
  const [nextLook] = useState(() => readingLooks(FIRST_LOOKS_MS));
  const { answer } = useAnswer({
    queryKey: findKey(session, findId),
    enabled: findId !== "",
    ask: async () => {
      const find = await getFind(session, findId);
      if (!isBeingRead(find) || readAnew.current === findId) return find;
      readAnew.current = findId;
      return enrichFind(session, findId).catch(() => find);
    },
    refetchInterval: ({ state: { data: find } }) =>
      nextLook(find && isBeingRead(find) ? findId : ""),
    // The card goes on saying that it reads.
    failed: "",
  });
  return answer;
}
