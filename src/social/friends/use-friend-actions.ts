import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useSteady } from "../../platform/steady";
import { createStore, useStore } from "../../platform/store";
import { type IsAwaited, turn } from "../../platform/turns";
import { answerOrLook } from "../../services/answer-or-look";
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
import { keptByAccount } from "../../services/kept";
import { type ServerKey, showAnswer } from "../../services/server-data/changes";
import { untilReached } from "../../services/server-data/until-reached";
import { useAnswer } from "../../services/server-data/use-answer";
import { useSaves } from "../../services/use-saves";
import type { FriendAction } from "./friend-actions";
import { noteFor } from "./request-notes";

const FAILED: Record<FriendAction, string> = {
  add: "Could not send request.",
  accept: "Could not accept.",
  decline: "Could not decline.",
  remove: "Could not remove.",
};

/** How the two stand to each other once it is done. */
const RELATIONS: Record<FriendAction, readonly string[]> = {
  add: ["requested", "friends"],
  accept: ["friends"],
  decline: ["none"],
  remove: ["none"],
};

/** The ids of those who may have a request already, whatever a list that is older says. */
const askedBy = keptByAccount(() => new Set<string>());

/** Whose profile shows, and what the user does about people: one thing at a time for each of them. */
export function useFriendActions(
  session: Session,
  startUserId: string,
  reloadLists: () => Promise<boolean>,
) {
  const { saving, error, complain, save, about } = useSaves();
  const [shown] = useState(() => createStore<FriendPerson | null>(null));
  const opened = useStore(shown);
  const openedId = opened?.user_id ?? "";
  const cardKey = (userId: string): ServerKey => [session.deviceKey, "friends", "card", userId];
  // The two can come to stand otherwise while the card is open.
  const card = useAnswer({
    queryKey: cardKey(openedId),
    ask: () => readFriendProfile(session, openedId),
    enabled: opened !== null,
    // It opens with an answer that has just come.
    staleTime: 1000,
    failed: "Could not open profile.",
  });
  const profile = opened && (card.answer ?? opened);
  function show(person: FriendPerson): void {
    showAnswer(cardKey(person.user_id), () => person);
    shown.set(person);
  }

  async function open(userId: string) {
    const isAwaited = turn();
    const { complain } = about("profile");
    complain("");
    const tell = (failure: unknown) => complain(serverWords(failure, "Could not open profile."));
    try {
      const person = await untilReached(
        () => readFriendProfile(session, userId),
        () => isShown.current && isAwaited(),
        tell,
      );
      if (!person || !isAwaited()) return;
      complain("");
      show(person);
    } catch (failure) {
      if (isAwaited()) tell(failure);
    }
  }

  const isShown = useRef(true);
  const openFirst = useEffectEvent(() => {
    if (startUserId.trim()) void open(startUserId.trim());
  });
  useEffect(() => {
    isShown.current = true;
    openFirst();
    return () => {
      isShown.current = false;
    };
  }, []);

  /** Without a good answer the server is asked how the two stand by now: it may be done, or too late. */
  async function reach(action: FriendAction, person: FriendPerson, send: Promise<void>) {
    await answerOrLook(
      () => send,
      async () => {
        const { relation } = await readFriendProfile(session, person.user_id);
        if (RELATIONS[action].includes(relation)) return relation;
        if (relation !== person.relation) void reloadLists();
        return null;
      },
    );
  }

  async function ask(person: FriendPerson) {
    const { user_id } = person;
    const isAwaited = turn();
    const theirs = noteFor(session.deviceKey, user_id);
    const note = theirs.get().trim();
    // Whatever becomes of it, nobody else gets it.
    if (note) theirs.type(note);
    const asked = askedBy(session);
    // A request that was there before says nothing of this note.
    const isProven = !note || !asked.has(user_id);
    asked.add(user_id);
    const sending = sendFriendRequest(session, { user_id, note });
    await (isProven ? reach("add", person, sending) : sending);
    theirs.saved(note);
    await reloadLists();
    await showAsNow(user_id, isAwaited);
  }

  async function settle(action: FriendAction, person: FriendPerson, send: Promise<void>) {
    const isAwaited = turn();
    await reach(action, person, send);
    if (isAwaited()) shown.set(null);
    await reloadLists();
    await showAsNow(person.user_id);
  }

  /** Also on a card that was opened while it was being done. */
  async function showAsNow(userId: string, opens: IsAwaited = () => false) {
    const isWanted = () => opens() || shown.get()?.user_id === userId;
    if (!isWanted()) return;
    // It is done, whether or not that can be shown yet.
    const now = await readFriendProfile(session, userId).catch(() => null);
    if (now && isWanted()) show(now);
  }

  /** A request that came after another phone had ended the friendship stays. */
  async function unfriend(userId: string) {
    const { relation } = await readFriendProfile(session, userId);
    if (relation === "friends") await removeFriend(session, userId);
  }

  const actions: Record<FriendAction, (person: FriendPerson) => Promise<void>> = {
    add: ask,
    accept: (person) =>
      settle("accept", person, acceptFriendRequest(session, person.friendship_id)),
    decline: (person) =>
      settle("decline", person, declineFriendRequest(session, person.friendship_id)),
    remove: (person) => settle("remove", person, unfriend(person.user_id)),
  };

  function act(action: FriendAction, person: FriendPerson) {
    const failed = FAILED[action];
    void save(person.user_id, failed, () => orSay(failed, actions[action](person)));
  }

  return {
    profile,
    /** Why the open card can't be shown as it is now. */
    cardError: card.error,
    error,
    complain,
    about,
    /** The ids of those about whom something is being done. */
    saving,
    /** Back to the list; a profile that is still to come doesn't open any more. */
    close() {
      turn();
      if (profile) about(profile.user_id).complain("");
      shown.set(null);
    },
    ...useSteady({ open, act }),
  };
}
