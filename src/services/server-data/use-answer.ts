import { hashKey, type Query, useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useOnScreen } from "../../ui/on-screen";
import { failureText } from "../http/failure-text";
import { fieldsOf } from "../http/json-record";
import { reloadLists, type ServerKey } from "./changes";
import { withNews } from "./news";
import { goodFor, serverData, untilAnswered } from "./server-data";

/**
 * When to ask beside the usual: at each opening, when the topic is marked changed, when the app returns to the
 * front, and again and again while it fails. A page that comes out from under another opens again.
 */
export interface When {
  enabled?: boolean;
  /** How long an answer stays good for the next opening, in milliseconds. */
  staleTime?: number;
  /** How long it is kept once nothing shows it, in milliseconds; until the sign-out, unless said. */
  gcTime?: number;
  /** Asks again and again while it shows and the app is in front, in milliseconds. */
  refetchInterval?: number | false | (() => number | false);
  /** Another value asks again; what shows stays until the answer comes. */
  reloadToken?: number;
}

interface AnswerOptions<Answer> extends Omit<When, "refetchInterval"> {
  queryKey: ServerKey;
  /** A function decides anew after each answer and each failure. */
  refetchInterval?:
    | When["refetchInterval"]
    | ((query: Query<Answer, Error, Answer, ServerKey>) => number | false);
  /** `show` is for what has come so far, where an answer takes several calls. */
  ask: (show: (soFar: Answer) => void) => Promise<Answer>;
  /** For a failure that says nothing a user could read. */
  failed: string;
}

/** A list that takes several calls. */
export interface ComingList<Item> {
  items: Item[];
  isWhole: boolean;
}

/** Shows how far a first answer has come, until something else is known. */
function firstShown<Answer>(queryKey: ServerKey): (soFar: Answer) => void {
  let shown: unknown;
  return (soFar) => {
    const query = serverData.getQueryCache().find({ queryKey });
    if (query?.state.data !== shown) return;
    // As old as none: it is no answer yet.
    shown = query?.setData(soFar, { manual: true, updatedAt: 0 });
  };
}

/** What an answer lists; nothing for one that is no list. */
function listOf(answer: unknown): readonly unknown[] | undefined {
  const items = Array.isArray(answer) ? answer : fieldsOf(answer).items;
  return Array.isArray(items) ? items : undefined;
}

/** What the server answers to one question. */
export function useAnswer<Answer>({ ask, failed, reloadToken, ...options }: AnswerOptions<Answer>) {
  const { queryKey, enabled = true, staleTime = 0 } = options;
  const isOnScreen = useOnScreen();
  const queryFn = () => withNews(queryKey, () => ask(firstShown(queryKey)));
  const { refetchInterval } = options;
  const query = useQuery(
    {
      ...options,
      enabled: enabled && isOnScreen,
      staleTime: goodFor(staleTime),
      queryFn,
      refetchInterval(asked) {
        const usual = () =>
          typeof refetchInterval === "function" ? refetchInterval(asked) : refetchInterval;
        return untilAnswered(asked) || usual();
      },
    },
    serverData,
  );

  const askAgain = useEffectEvent(() => reloadLists(queryKey));
  const heeded = useRef(reloadToken);
  useEffect(() => {
    if (heeded.current === reloadToken) return;
    heeded.current = reloadToken;
    askAgain();
  }, [reloadToken]);

  /** When the answer came for which the user wanted a newer one, in vain. */
  const [missedAt, setMissedAt] = useState(0);
  // The query itself would redraw at each answer.
  const answeredAt = serverData.getQueryState(queryKey)?.dataUpdatedAt ?? 0;
  const isAskedFor = answeredAt === 0 || answeredAt === missedAt;
  const reason = query.error ? failureText(query.error, failed) : "";
  const failure = isAskedFor ? reason : "";
  // A first load that failed is forgotten as soon as it is tried again. For the user it has failed until there
  // is an answer: else the screen would change to and fro.
  const key = hashKey(queryKey);
  const [told, setTold] = useState({ key, failure });
  if (failure && (told.key !== key || told.failure !== failure)) setTold({ key, failure });
  const standing = query.isPending && told.key === key ? told.failure : "";
  // Who reads what is there isn't told of what they haven't asked for. But "No rooms yet" may be wrong by now.
  const errorBelow = (shown?: readonly unknown[]): string =>
    failure || standing || (shown?.length === 0 ? reason : "");

  const askAnew = () => {
    const isReplaced = { revert: false, silent: true };
    void serverData.cancelQueries({ queryKey, exact: true }, isReplaced);
    return query.refetch();
  };

  return {
    /** The last one that came: only a refusal takes it away. */
    answer: query.data,
    /** Why there is no answer, or none that is newer, where the user has asked for that or sees an empty list. */
    error: errorBelow(listOf(query.data)),
    /** The same where only a part of the answer is listed, or more than this answer: it goes by what is. */
    errorBelow,
    // Also in the moment between a load that was cancelled and the next.
    isFirstLoad: query.isPending && enabled && !standing,
    /** An answer is on its way. Only who reads this is redrawn for it. */
    get isLoading() {
      return query.isFetching;
    },
    /** The last load has failed, whether or not that is told. */
    get hasFailed() {
      return query.isError;
    },
    /** The answer as soon as there is one: asks unless it is there or on its way. */
    load: () => serverData.ensureQueryData({ queryKey, queryFn }),
    /** Asks anew, whatever is under way; settles with the answer, and tells whether there is one. */
    renew: async (): Promise<boolean> => (await askAnew()).isSuccess,
    /** The same for the user, who hears of a failure. */
    reload: async (): Promise<boolean> => {
      const { isSuccess, dataUpdatedAt } = await askAnew();
      if (!isSuccess) setMissedAt(dataUpdatedAt);
      return isSuccess;
    },
  };
}
