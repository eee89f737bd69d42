/*
 * Sums up what is new: cards for up to two chats and two saves, below lines that count incoming
 * friend requests and unread mail. A line with nothing to count is dropped, and when no card and
 * no line is left, a sentence says that all is quiet.
 */
import { libraryOf } from "../finds/library";
import { friendshipsOf, relationOf } from "../friendships";
import type { Answerer } from "./answer";
import { type Card, withCards } from "./cards";
import { mailboxOf } from "./mailbox";
import { contactsOf, personCard } from "./people";
import { saveCard } from "./saves";

/** A little of everything that is new. */
export const answerNews: Answerer = ({ text, world, account }) => {
  if (!/\bgoing on\b|\bwhat(?:['’]?s| is) (?:new|up)\b|\bcatch me up\b/i.test(text)) return null;

  const asking = friendshipsOf(world, account).filter(
    (friendship) => relationOf(friendship, account) === "incoming",
  );
  const { address, inbox } = mailboxOf(world, account);
  // The inbox holds letters even before it is connected, so the address decides whether they may
  // be mentioned. The filter keeps the order, latest first, which `unread[0]` relies on.
  const unread = address ? inbox.filter(({ isRead }) => !isRead) : [];

  const cards: Card[] = [
    ...contactsOf(world, account).slice(0, 2).map(personCard),
    ...libraryOf(world, account).slice(0, 2).map(saveCard),
  ];
  const lines = [
    asking.length > 0 && `Friend requests: ${asking.length}.`,
    unread.length > 0 && `Unread mail: ${unread.length}, the latest from ${unread[0].from}.`,
  ].filter(Boolean);
  if (!cards.length && !lines.length) {
    return { body: "All quiet. Once you chat and save things, I'll keep you up to date here." };
  }
  return { body: withCards(["Here is what's new.", ...lines].join("\n"), cards) };
};
