import type { Account } from "../accounts";
import { ownAnswers } from "../persona";
import type { World } from "../world";
import { plain } from "../writer/polish";
import type { Answer, Answerer } from "./answer";
import { inVoiceOf } from "./clone";
import { mailboxOf } from "./mailbox";
import { sayingOf } from "./orders";
import { contactsOf } from "./people";

const ORDER =
  /^(?:please )?(?:(?:send|write|draft|compose) (?:an? )?)?e-?mail\b(?! from\b)(?: to\b)?[\s:]*/i;
const LONGEST_SUBJECT = 60;

interface Correspondent {
  name: string;
  address: string;
}

/** Writes a mail and holds it until the user says that it may go. */
export const answerMailOrder: Answerer = ({ text, world, account }) => {
  if (!ORDER.test(text)) return null;
  const order = text.replace(ORDER, "");
  if (!order) return ask("To whom, and about what?", "Email ");

  const found = recipientOf(order, correspondentsOf(world, account));
  if (!found) {
    const [name] = order.split(/[\s,:]/);
    return ask(`I have no address for ${name}. Put it in place of the name.`, text);
  }
  const { name, address, rest } = found;
  if (!rest) return ask(`What shall I write to ${name}?`, `Email ${address} about `);

  const said = inVoiceOf(world, account, plain(sayingOf(rest)));
  const subject = subjectOf(rest);
  return {
    body: `To ${name === address ? name : `${name} (${address})`}\nSubject: ${subject}`,
    draft: [
      name === address ? "Hello," : `Hi ${name.split(" ")[0]},`,
      said,
      firstNameOf(world, account),
    ]
      .filter(Boolean)
      .join("\n\n"),
    pending_mail: { status: "pending", to: name, address, subject },
  };
};

const ask = (body: string, fill: string): Answer => ({
  body,
  suggestions: [{ label: "Email", fill }],
});

/** Who has written to the user, and the people they chat with. */
function correspondentsOf(world: World, account: Account): Correspondent[] {
  const { address, inbox } = mailboxOf(world, account);
  const writers = address ? inbox.map(({ from, address }) => ({ name: from, address })) : [];
  const contacts = contactsOf(world, account)
    .filter(({ contact_name }) => /^\p{L}/u.test(contact_name))
    .map(({ id, contact_name: name }) => ({ name, address: `${id}@post.example` }));
  return [...writers, ...contacts];
}

/** Whom the order begins with, by address, name or first name, and the rest of it. */
function recipientOf(order: string, known: Correspondent[]) {
  const [typed] = /^[^\s@]+@[^\s@]+\.[^\s@,:]+/.exec(order) ?? [];
  if (typed) {
    const { name } = known.find(({ address }) => address === typed) ?? { name: typed };
    return { name, address: typed, rest: restAfter(order, typed) };
  }
  for (const called of [(name: string) => name, (name: string) => name.split(" ")[0]]) {
    const person = known.find(({ name }) => startsWithName(order, called(name)));
    if (person) return { ...person, rest: restAfter(order, called(person.name)) };
  }
  return undefined;
}

/** "Mr." alone is nobody's name. */
const startsWithName = (order: string, name: string): boolean =>
  !name.endsWith(".") &&
  order.toLowerCase().startsWith(name.toLowerCase()) &&
  !/^[\p{L}\p{M}\p{N}]/u.test(order.slice(name.length));

const restAfter = (order: string, name: string): string =>
  order
    .slice(name.length)
    .replace(/^[\s,:]+/, "")
    .trim();

function subjectOf(rest: string): string {
  const topic = rest.replace(/^(?:about|regarding|that|saying(?: that)?|to|if|whether) /i, "");
  const [line] = topic.split(/\n|(?<=[.!?]) /);
  const short = line.length > LONGEST_SUBJECT ? `${line.slice(0, LONGEST_SUBJECT).trim()}…` : line;
  return short.charAt(0).toUpperCase() + short.slice(1).replace(/[.!]$/, "");
}

function firstNameOf(world: World, account: Account): string {
  return ownAnswers(world, account).name?.trim() || account.display_name.split(" ")[0];
}
