import { type Query, useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef } from "react";
import { failureText } from "../http/failure-text";
import type { ServerKey } from "./changes";
import { serverData } from "./server-data";

/** When to ask. Without any of it: at each opening, and when the topic is marked changed. */
export interface When {
  enabled?: boolean;
  /** How long an answer stays good for the next opening, in milliseconds. */
  staleTime?: number;
  /** How long it is kept once nothing shows it, in milliseconds; until the sign-out, unless said. */
  gcTime?: number;
  /** Asks again and again while it shows and the app is in front, in milliseconds. */
  refetchInterval?: number | false | (() => number | false);
  /** Asks again when the app returns to the front. */
  refetchOnWindowFocus?: boolean;
  /** Another value asks again; what shows stays until the answer comes. */
  reloadToken?: number;
}

interface AnswerOptions<Answer> extends Omit<When, "refetchInterval"> {
  queryKey: ServerKey;
  /** A function decides anew after each answer and each failure. */
  refetchInterval?:
    | When["refetchInterval"]
    | ((query: Query<Answer, Error, Answer, ServerKey>) => number | false);
  ask: () => Promise<Answer>;
  /** For a failure that says nothing a user could read. */
  failed: string;
}

/** What the server answers to one question. */
export function useAnswer<Answer>({ ask, failed, reloadToken, ...options }: AnswerOptions<Answer>) {
  const { queryKey } = options;
  const query = useQuery({ ...options, queryFn: ask }, serverData);

  const askAgain = useEffectEvent(() => serverData.invalidateQueries({ queryKey, exact: true }));
  const heeded = useRef(reloadToken);
  useEffect(() => {
    if (heeded.current === reloadToken) return;
    heeded.current = reloadToken;
    void askAgain();
  }, [reloadToken]);

  return {
    /** The last one that came: a later failure takes nothing away. */
    answer: query.data,
    error: query.error ? failureText(query.error, failed) : "",
    // Also in the moment between a load that was cancelled and the next.
    isFirstLoad: query.isPending && options.enabled !== false,
    /** An answer is on its way. Only who reads this is redrawn for it. */
    get isLoading() {
      return query.isFetching;
    },
    /** The answer as soon as there is one: asks unless it is there or on its way. */
    load: () => serverData.ensureQueryData({ queryKey, queryFn: ask }),
    /** Asks anew, whatever is under way; settles with the answer, and tells whether there is one. */
    reload: async (): Promise<boolean> => {
      await serverData.cancelQueries({ queryKey, exact: true });
      return (await query.refetch()).isSuccess;
    },
  };
}
