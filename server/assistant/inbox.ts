/*
 * Answers questions about mail once the account has a connected address. A text with "from" gets
 * that sender's latest letter in full; others get a list of the unread letters or of the whole
 * inbox. Nothing is sorted here, so "latest first" relies on the order in which the mailbox holds
 * its letters.
 */
import { plainWords } from "../plain-words";
import type { Answer, Answerer } from "./answer";
import { withCards } from "./cards";
import { type Letter, mailboxOf } from "./mailbox";
import { askFor } from "./missing";
import { phoneTime } from "./phone-time";

const SHOWN = 6;

/** Reads the mail of the user, once Gmail is connected. */
export const answerInbox: Answerer = ({ text, world, account }) => {
  if (!/\binbox\b|\b(?:e-?)?mails?\b|\bgmail\b/i.test(text)) return null;
  const { address, inbox } = mailboxOf(world, account);
  if (!address) {
    return { body: "I can't see your mail yet. Tap **Gmail** above, allow it, and ask me again." };
  }

  // All that follows the first "from" is the sender, less closing punctuation. A text that ends in
  // "from" gives an empty name, and lettersFrom asks for one.
  const asked = /\bfrom\b(.*)$/i.exec(text);
  if (asked) return lettersFrom(asked[1].replace(/[?!.]+$/, "").trim(), inbox);

  const isAboutUnread = /\b(?:unread|new)\b/i.test(text);
  const letters = isAboutUnread ? inbox.filter(({ isRead }) => !isRead) : inbox;
  if (!letters.length) {
    return { body: isAboutUnread ? "You have read them all." : "Your inbox is empty." };
  }
  const count = `${letters.length} ${isAboutUnread ? "unread" : "in your inbox"}`;
  const cards = letters.slice(0, SHOWN).map(({ from, subject, received_at }) => {
    // The time is already shifted to the phone's, so it is formatted as UTC to keep the server's
    // zone from shifting it again.
    const day = phoneTime(world, account, Date.parse(received_at));
    const date = { day: "numeric", month: "short", timeZone: "UTC" } as const;
    return { title: `${from}, ${day.toLocaleDateString("en-GB", date)}`, detail: subject };
  });
  return {
    body: withCards(`${count}, the latest first:`, cards),
    suggestions: letters
      .slice(0, 3)
      .map(({ from }) => ({ label: from, send: `mail from ${from}` })),
  };
};

/** The latest letter of somebody, in full. */
function lettersFrom(who: string, inbox: Letter[]): Answer {
  if (!who) return askFor("From whom?", "Mail from", "mail from ");
  const letters = inbox.filter(({ from, address }) =>
    plainWords(`${from} ${address}`).includes(plainWords(who)),
  );
  const [latest] = letters;
  if (!latest) return { body: `There is no mail from ${who} in your inbox.` };
  // Filtering doesn't copy the letters, so this marks the one in the mailbox, and it drops out of
  // later unread lists.
  latest.isRead = true;
  const { from, subject, text } = latest;
  const others = letters.length > 1 && `${letters.length - 1} more from ${from} in your inbox.`;
  return { body: [`**${subject}**\nfrom ${from}`, text, others].filter(Boolean).join("\n\n") };
}
