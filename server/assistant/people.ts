/*
 * Answers from the account's chats, either with a list of people or with what was last said to one
 * who is named. Everything starts from `contactsOf`, which drops chats without messages, so a
 * person appears only after something was written. `personCard` also serves the news.
 */
import type { Account } from "../accounts";
import { type Chat, chatsOf } from "../chats";
import { plainWords } from "../plain-words";
import type { World } from "../world";
import type { Answerer } from "./answer";
import { type Card, withCards } from "./cards";

const SHOWN = 8;

/** Whom the account chats with, the latest first. The keyboard also takes screens for chats. */
export const contactsOf = (world: World, account: Account): Chat[] =>
  chatsOf(world, account).filter(({ messages }) => messages.length > 0);

export const answerPeople: Answerer = ({ text, world, account }) => {
  // "People", "contacts" and "chats" count only at the beginning, so that a sentence that merely
  // contains them is left to other answers.
  if (!/\b(?:on|my) people\b|^(?:people|contacts|chats)\b/i.test(text)) return null;
  const contacts = contactsOf(world, account);
  if (!contacts.length) {
    return { body: "Nobody yet. People come here once you have chatted with the KIRU keyboard." };
  }
  // Counts everybody, also those beyond the eight cards.
  const intro = `${contacts.length} on People, the latest chats first:`;
  return { body: withCards(intro, contacts.slice(0, SHOWN).map(personCard)) };
};

export function personCard({ id, contact_name, summary, messages }: Chat): Card {
  return {
    title: contact_name,
    detail: summary || messages.at(-1)?.text,
    url: `kiru://person/${id}`,
    image: `portrait:${id}`,
  };
}

/** What was last said with somebody whom the text names. */
export const answerPerson: Answerer = ({ text, world, account }) => {
  // Whole words are compared, and both sides pass through `plainWords`: a name inside a longer
  // word doesn't count.
  const words: string[] = plainWords(text).match(/[\p{L}\p{M}]+/gu) ?? [];
  // When two contacts share a name, the one with the later chat is found, as the latest come
  // first.
  const contact = contactsOf(world, account).find((chat) =>
    words.includes(plainWords(chat.contact_name)),
  );
  const last = contact?.messages.at(-1);
  if (!contact || !last) return null;
  const { contact_name: name, relationship, summary } = contact;
  const who = relationship ? `**${name}**, your ${relationship}.` : `**${name}**.`;
  const said = last.role === "me" ? "You wrote last" : `${name} wrote last`;
  return {
    body: [who, summary, `${said}: “${last.text}”`].filter(Boolean).join("\n"),
    suggestions: [{ label: `Draft to ${name}`, fill: `Draft a message: tell ${name} ` }],
  };
};
