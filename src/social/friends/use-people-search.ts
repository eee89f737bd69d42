import { useEffect, useState } from "react";
import { announce } from "../../platform/announce";
import { type FriendPerson, searchFriends } from "../../services/friends/friends-client";
import { serverWords } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { foundWords } from "../../words/found";

/** Whoever types faster than this asks the server only at the end. */
const TYPING_MS = 280;
/** So few letters would find everybody. */
const FEWEST_LETTERS = 2;

export const NO_MATCHES = "No matches for that search.";

interface Found {
  people: readonly FriendPerson[];
  /** Of the last search, until another has been answered. */
  error: string;
  isRetrying: boolean;
}

const NOTHING: Found = { people: [], error: "", isRetrying: false };

/** Finds people by what is typed. What was found before stays until the next answer. */
export function usePeopleSearch({ apiBaseUrl, deviceKey }: Session, typed: string) {
  const [found, setFound] = useState(NOTHING);
  const [attempt, setAttempt] = useState(0);
  const words = typed.trim();
  const isAsked = words.length >= FEWEST_LETTERS;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks for the same words.
  useEffect(() => {
    if (!isAsked) return setFound(NOTHING);
    let isCurrent = true;
    const timer = setTimeout(async () => {
      const next = await searchFriends({ apiBaseUrl, deviceKey }, words).then(
        (people) => ({ ...NOTHING, people }),
        (failure) => ({ ...NOTHING, error: serverWords(failure, "Could not search") }),
      );
      if (!isCurrent) return;
      setFound(next);
      if (!next.error) announce(foundWords(next.people.length, NO_MATCHES));
    }, TYPING_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [apiBaseUrl, deviceKey, words, isAsked, attempt]);

  const { people, error, isRetrying } = isAsked ? found : NOTHING;
  return {
    people,
    error: isRetrying ? "" : error,
    isRetrying,
    /** Nobody was found; a search that failed doesn't tell. */
    isMiss: isAsked && people.length === 0 && !error,
    searchAgain() {
      setFound((last) => ({ ...last, isRetrying: last.error !== "" }));
      setAttempt((count) => count + 1);
    },
  };
}
