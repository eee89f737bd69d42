import { useState } from "react";
import { type FriendPerson, searchFriends } from "../../services/friends/friends-client";
import { orSay } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { useArrivalAnnounced } from "../../ui/use-announced";
import { useSettled } from "../../ui/use-settled";
import { foundWords } from "../../words/found";
import { WATCHED } from "./use-friend-lists";

/** Whoever types faster than this asks the server only at the end. */
const TYPING_MS = 280;
/** So few letters would find everybody. */
const FEWEST_LETTERS = 2;

export const NO_MATCHES = "No matches for that search.";
const FAILED = "Could not search";

const NOBODY: readonly FriendPerson[] = [];

/** Finds people by what is typed. What was found before stays until the next answer. */
export function usePeopleSearch(session: Session, typed: string) {
  const isAsked = typed.trim().length >= FEWEST_LETTERS;
  const words = useSettled(typed.trim(), TYPING_MS);
  const { answer, error, isFirstLoad, reload } = useAnswer({
    ...WATCHED,
    queryKey: [session.deviceKey, "people search", words],
    enabled: isAsked && words.length >= FEWEST_LETTERS,
    ask: () => orSay(FAILED, searchFriends(session, words)),
    // The same words are searched anew the next time.
    gcTime: 0,
    failed: FAILED,
  });
  const [found, setFound] = useState(NOBODY);
  const people = isAsked ? (answer ?? found) : NOBODY;
  if (people !== found) setFound(people);
  const isFound = isAsked && answer !== undefined;
  useArrivalAnnounced(isFound ? foundWords(answer.length, NO_MATCHES) : "", isFound && words);

  return {
    people,
    error: isAsked ? error : "",
    isSearching: isAsked && isFirstLoad && people.length === 0,
    /** Nobody was found; a search that failed doesn't tell. */
    isMiss: isAsked && !error && answer?.length === 0,
    searchAgain: async () => isAsked && reload(),
  };
}
