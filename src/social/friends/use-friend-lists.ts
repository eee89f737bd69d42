import { useMemo } from "react";
import {
  type FriendPerson,
  type FriendRequests,
  listFriends,
  listRequests,
} from "../../services/friends/friends-client";
import { orSay } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { changeAnswer } from "../../services/server-data/changes";
import { useAnswer, type When } from "../../services/server-data/use-answer";
import { useSettledRows } from "../../ui/settled-rows";
import type { FriendsTab } from "./heads";

const NOT_OPENED = "Could not open Friends.";

/** For whoever watches what the others do: not each of their answers comes with a notice. */
export const WATCHED = { refetchInterval: 8_000 };

/** The requests both ways, as home counts them and the friends' page lists them. */
export const useFriendRequests = (session: Session, when?: When) =>
  useAnswer({
    ...when,
    queryKey: [session.deviceKey, "friend requests"],
    ask: () => orSay(NOT_OPENED, listRequests(session)),
    failed: NOT_OPENED,
  });

/** Shows somebody no more among the requests, and as a friend only if they are one from now on. */
export function showSettled(
  { deviceKey }: Session,
  person: FriendPerson,
  areFriends: boolean,
): void {
  const isOther = ({ user_id }: FriendPerson) => user_id !== person.user_id;
  changeAnswer<FriendRequests>([deviceKey, "friend requests"], (requests) => {
    const incoming = requests.incoming.filter(isOther);
    const settled = requests.incoming.length - incoming.length;
    return {
      incoming,
      outgoing: requests.outgoing.filter(isOther),
      incoming_count: requests.incoming_count - settled,
    };
  });
  changeAnswer<FriendPerson[]>([deviceKey, "friends", "list"], (friends) => {
    if (!areFriends) return friends.filter(isOther);
    const isListed = !friends.every(isOther);
    return isListed ? friends : [{ ...person, relation: "friends" }, ...friends];
  });
}

const NOBODY: FriendPerson[] = [];

/** The user's friends, and the requests both ways. Both rest while somebody's card lies over them. */
export function useFriendLists(session: Session, isShown: boolean) {
  const when = { ...WATCHED, enabled: isShown };
  const friends = useAnswer({
    ...when,
    queryKey: [session.deviceKey, "friends", "list"],
    ask: () => orSay(NOT_OPENED, listFriends(session)),
    failed: NOT_OPENED,
  });
  const requests = useFriendRequests(session, when);
  const circle = useSettledRows(friends.answer ?? NOBODY, "user_id");
  const incoming = useSettledRows(requests.answer?.incoming ?? NOBODY, "user_id");
  const emptiest = requests.answer?.outgoing.length ? incoming : NOBODY;

  return {
    /** Nothing until the first answer. */
    friends: friends.answer && circle,
    requests: useMemo(
      () =>
        requests.answer && {
          ...requests.answer,
          incoming,
          waiting: requests.answer.incoming.length,
        },
      [requests.answer, incoming],
    ),
    isFirstLoad: friends.isFirstLoad || requests.isFirstLoad,
    /** Each tab goes by what it lists itself, the requests by both of their groups. */
    errorBelow: (tab: FriendsTab) =>
      friends.errorBelow(tab === "friends" ? circle : undefined) ||
      requests.errorBelow(tab === "requests" ? emptiest : undefined),
    /** Settles with the newest answers, also when it is asked for once more meanwhile. */
    renew: () => Promise.all([friends.renew(), requests.renew()]),
    /** The same for the user, who hears of a failure. */
    reload: () => Promise.all([friends.reload(), requests.reload()]),
  };
}
