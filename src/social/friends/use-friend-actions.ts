import { useState } from "react";
import { moveOn } from "../../platform/moved-on";
import { useSteady } from "../../platform/steady";
import { answerOrLook, newsBefore } from "../../services/answer-or-look";
import {
  acceptFriendRequest,
  declineFriendRequest,
  type FriendPerson,
  readFriendProfile,
  removeFriend,
  sendFriendRequest,
} from "../../services/friends/friends-client";
import { orSay } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";
import { changeAnswer, readNow, type ServerKey } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";
import { useSaves } from "../../services/use-saves";
import type { FriendAction } from "./friend-actions";
import { noteFor } from "./request-notes";
import { showSettled, WATCHED } from "./use-friend-lists";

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

/** How they stand while one has asked the other. */
const ASKS = ["incoming", "requested"];

/** The ids of those who may have a request already, whatever a list that is older says. */
const askedBy = keptByAccount(() => new Set<string>());

/** Whose profile shows, and what the user does about people: one thing at a time for each of them. */
export function useFriendActions(
  session: Session,
  startUserId: string,
  renewLists: () => Promise<unknown>,
) {
  const { saving, error, complain, save, about, turn } = useSaves();
  const [openedId, setOpenedId] = useState(startUserId.trim());
  const cardKey = (userId: string): ServerKey => [session.deviceKey, "friends", "card", userId];
  // The list shows until it has come.
  const card = useAnswer({
    ...WATCHED,
    queryKey: cardKey(openedId),
    enabled: openedId !== "",
    ask: () => readFriendProfile(session, openedId),
    // Each opening begins with how the two stand by then, which a request has just told.
    gcTime: 0,
    staleTime: 1000,
    failed: "Could not open profile.",
  });
  const profile = card.answer ?? null;

  /** Without a good answer the server is asked how the two stand by now: it may be done, or too late. */
  async function reach(action: FriendAction, person: FriendPerson, send: Promise<void>) {
    await answerOrLook(
      () => send,
      async () => {
        const { relation } = await readFriendProfile(session, person.user_id);
        if (RELATIONS[action].includes(relation)) return relation;
        if (relation !== person.relation) void renewLists();
        return null;
      },
    );
  }

  async function ask(person: FriendPerson) {
    const { user_id } = person;
    const isWanted = moveOn();
    const theirs = noteFor(session.deviceKey, user_id);
    const typed = theirs.get();
    const note = typed.trim();
    // Whatever becomes of it, nobody else gets it.
    if (note) theirs.type(typed);
    const asked = askedBy(session);
    // A request that was there before says nothing of this note.
    const isProven = !note || !asked.has(user_id);
    asked.add(user_id);
    const sending = sendFriendRequest(session, { user_id, note });
    await (isProven ? reach("add", person, sending) : sending);
    theirs.saved(typed);
    await renewLists();
    const key = cardKey(user_id);
    changeAnswer<FriendPerson>(key, (card) =>
      card.relation === "none" ? { ...card, relation: "requested" } : card,
    );
    // It is done, whether or not that can be shown yet.
    const now = await readNow(key, () => readFriendProfile(session, user_id)).catch(() => null);
    if (now && isWanted()) setOpenedId(user_id);
  }

  async function settle(action: FriendAction, person: FriendPerson, send: Promise<void>) {
    const isWanted = moveOn();
    await reach(action, person, send);
    showSettled(session, person, action === "accept");
    if (isWanted()) setOpenedId("");
    await renewLists();
  }

  /** A request that came after another phone had ended the friendship stays. */
  async function unfriend(userId: string) {
    const hasAsked = await newsBefore(
      () => readFriendProfile(session, userId),
      ({ relation }) => ASKS.includes(relation),
    );
    if (!hasAsked) await removeFriend(session, userId);
  }

  const actions: Record<FriendAction, (person: FriendPerson) => Promise<void>> = {
    add: ask,
    accept: (person) =>
      settle("accept", person, acceptFriendRequest(session, person.friendship_id)),
    decline: (person) =>
      settle("decline", person, declineFriendRequest(session, person.friendship_id)),
    remove: (person) => settle("remove", person, unfriend(person.user_id)),
  };

  /** Back to the list; a profile that is still to come doesn't open any more. */
  function close() {
    moveOn();
    if (profile) about(profile.user_id).complain("");
    setOpenedId("");
  }

  return {
    profile,
    /** Why the card that was opened doesn't show, or not as it is now. */
    cardError: card.error,
    tryCardAgain: card.reload,
    error,
    complain,
    about,
    /** The ids of those about whom something is being done. */
    saving,
    close,
    /** Others show from now on. */
    turn() {
      close();
      turn();
    },
    ...useSteady({
      open(userId: string) {
        moveOn();
        // It hasn't come, and would be asked for by itself only after a pause.
        if (userId === openedId && card.error) void card.reload();
        setOpenedId(userId);
      },
      act(action: FriendAction, person: FriendPerson) {
        const failed = FAILED[action];
        // Whoever goes on in the list waits for no card.
        if (!profile) setOpenedId("");
        return save(person.user_id, failed, () => orSay(failed, actions[action](person)));
      },
    }),
  };
}
