import type { Account } from "../accounts";
import { nameOf } from "../people";
import type { World } from "../world";
import { mailboxOf } from "./mailbox";
import { contactsOf } from "./people";

interface Correspondent {
  name: string;
  address: string;
}

/** Who has written to the user, and the people they chat with: these have an address here too. */
export function correspondentsOf(world: World, account: Account): Correspondent[] {
  const { address: mine, inbox } = mailboxOf(world, account);
  const writers = mine ? inbox.map(({ from, address }) => ({ name: from, address })) : [];
  const contacts = contactsOf(world, account)
    .map(({ id, contact_name }) => ({
      name: nameOf(world, id) || contact_name,
      address: `${id}@post.example`,
    }))
    .filter(({ name }) => /^\p{L}/u.test(name));
  return [...writers, ...contacts];
}

/** The first name, but "Mr. Iyer" and "Dr. Pinto" in full. */
export function shortName(name: string): string {
  const [first] = name.split(" ");
  return first.endsWith(".") ? name : first;
}

/** Whom an order begins with, by address, name or first name, and the rest of the order. */
export function takeRecipient(order: string, known: Correspondent[]) {
  const [typed] = /^[^\s@]+@[^\s@]+\.[^\s@,:]+/.exec(order) ?? [];
  if (typed) {
    const { name } = known.find(({ address }) => address === typed) ?? { name: typed };
    return { name, address: typed, rest: restAfter(order, typed) };
  }
  for (const called of [(name: string) => name, shortName]) {
    const person = known.find(({ name }) => startsWithName(order, called(name)));
    if (person) return { ...person, rest: restAfter(order, called(person.name)) };
  }
  return undefined;
}

const startsWithName = (order: string, name: string): boolean =>
  withoutAccents(order).startsWith(withoutAccents(name)) &&
  !/^[\p{L}\p{M}\p{N}]/u.test(order.slice(name.length));

/** As long as the text itself, and alike for "Tomás" and "tomas". */
const withoutAccents = (text: string): string =>
  text
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "");

const restAfter = (order: string, name: string): string =>
  order
    .slice(name.length)
    .replace(/^[\s,:]+/, "")
    .trim();
