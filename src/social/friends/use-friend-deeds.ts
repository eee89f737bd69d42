import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useSteady } from "../../platform/steady";
import {
  acceptFriendRequest,
  declineFriendRequest,
  type FriendPerson,
  readFriendProfile,
  removeFriend,
  sendFriendRequest,
} from "../../services/friends/friends-client";
import { orSay, serverWords } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { markFriendsChanged } from "../../services/server-data/changes";
import { useSaves } from "../../services/use-saves";
import type { Deed } from "./deeds";
import { createRequestNotes } from "./request-notes";

const FAILED: Record<Deed, string> = {
  add: "Could not send request.",
  accept: "Could not accept.",
  decline: "Could not decline.",
  remove: "Could not remove.",
};

/** Whose profile shows, and what the user does about people: one thing at a time for each of them. */
export function useFriendDeeds(
  session: Session,
  startUserId: string,
  reloadLists: () => Promise<boolean>,
) {
  const { saving, error, complain, save } = useSaves();
  const [notes] = useState(createRequestNotes);
  const [profile, setProfile] = useState<FriendPerson | null>(null);

  const turns = useRef(0);
  /** The answer tells whether the user has turned to nothing else since. */
  const turn = () => {
    const taken = ++turns.current;
    return () => taken === turns.current;
  };

  async function open(userId: string) {
    const isAwaited = turn();
    complain("");
    try {
      const person = await readFriendProfile(session, userId);
      if (isAwaited()) setProfile(person);
    } catch (failure) {
      if (isAwaited()) complain(serverWords(failure, "Could not open profile."));
    }
  }

  const openFirst = useEffectEvent(() => {
    if (startUserId.trim()) void open(startUserId.trim());
  });
  useEffect(() => openFirst(), []);

  async function ask({ user_id }: FriendPerson) {
    const isAwaited = turn();
    const note = notes.take(user_id);
    try {
      await sendFriendRequest(session, { user_id, note });
    } catch (failure) {
      notes.giveBack(note, user_id);
      throw failure;
    }
    await reload();
    if (!isAwaited()) return;
    const person = await readFriendProfile(session, user_id);
    if (isAwaited()) setProfile(person);
  }

  async function settle(send: Promise<void>, { user_id }: FriendPerson) {
    turn();
    await send;
    setProfile((shown) => (shown?.user_id === user_id ? null : shown));
    await reload();
  }

  async function reload() {
    markFriendsChanged(session.deviceKey);
    if (!(await reloadLists())) throw new Error();
  }

  const deeds: Record<Deed, (person: FriendPerson) => Promise<void>> = {
    add: ask,
    accept: (person) => settle(acceptFriendRequest(session, person.friendship_id), person),
    decline: (person) => settle(declineFriendRequest(session, person.friendship_id), person),
    remove: (person) => settle(removeFriend(session, person.user_id), person),
  };

  function act(deed: Deed, person: FriendPerson) {
    const failed = FAILED[deed];
    void save(person.user_id, failed, () => orSay(failed, deeds[deed](person)));
  }

  return {
    profile,
    notes,
    error,
    complain,
    /** The ids of those about whom something is being done. */
    saving,
    /** Back to the list; a profile that is still to come doesn't open any more. */
    close() {
      turn();
      setProfile(null);
    },
    ...useSteady({ open, act }),
  };
}
