/*
 * Turns an order like "email Leena about the cake" into a mail with recipient, subject and body,
 * or asks for the part that is missing. The order words are cut off first, then the recipient, and
 * the rest feeds both the body and the subject. The answer only stages the mail as "pending"; it
 * leaves when `sendStaged` gets that answer.
 */
import type { Account } from "../accounts";
import { ownAnswers } from "../persona";
import type { World } from "../world";
import { plain } from "../writer/polish";
import type { Answerer } from "./answer";
import { inVoiceOf } from "./clone";
import { askFor } from "./missing";
import { sayingOf } from "./orders";
import { correspondentsOf, shortName, takeRecipient } from "./recipients";

/** "Mail" alone asks for the inbox, unless it says to whom and what. */
const ORDER =
  /^(?:please )?(?:(?:send|write|draft|compose) (?:an? )?)?(?:e-?mail|mail(?= (?:to\b|\S+(?:[:,]| that\b| about\b))))\b(?! from\b)(?: to\b)?[\s:]*/i;
const LONGEST_SUBJECT = 60;

/** Writes a mail and holds it until the user says that it may go. */
export const answerMailOrder: Answerer = ({ text, world, account }) => {
  if (!ORDER.test(text)) return null;
  const order = text.replace(ORDER, "");
  if (!order) return askFor("To whom, and about what?", "Email", "Email ");

  const found = takeRecipient(order, correspondentsOf(world, account));
  if (!found) {
    // "Maria: the rent is paid" asks for the address of Maria, and the whole order returns to the
    // field, so that only the name has to change.
    const [name] = order.split(/[\s,:]/);
    return askFor(`I have no address for ${name}. Put it in place of the name.`, "Email", text);
  }
  const { name, address, rest } = found;
  // Ends in a space because `completedOrder` joins the next message directly to it.
  if (!rest) return askFor(`What shall I write to ${name}?`, "Email", `Email ${address} `);

  const said = inVoiceOf(world, account, plain(sayingOf(rest)));
  // Taken from `rest`, not from `said`: "about the cake" should give "The cake", not the question
  // that the body makes of it.
  const subject = subjectOf(rest);
  return {
    body: `To ${name === address ? name : `${name} (${address})`}\nSubject: ${subject}`,
    draft: [
      name === address ? "Hello," : `Hi ${shortName(name)},`,
      said,
      firstNameOf(world, account),
    ]
      .filter(Boolean)
      .join("\n\n"),
    pending_mail: { status: "pending", to: name, address, subject },
  };
};

function subjectOf(rest: string): string {
  const topic = rest.replace(/^(?:about|regarding|that|saying(?: that)?|to|if|whether) /i, "");
  // The lookbehind leaves the closing mark on the first sentence; a full stop or exclamation mark
  // goes later, a question mark stays.
  const [line] = topic.split(/\n|(?<=[.!?]) /);
  const short = line.length > LONGEST_SUBJECT ? `${line.slice(0, LONGEST_SUBJECT).trim()}…` : line;
  return short.charAt(0).toUpperCase() + short.slice(1).replace(/[.!]$/, "");
}

function firstNameOf(world: World, account: Account): string {
  // A blank answer counts as none, and the first word of the display name signs instead.
  return ownAnswers(world, account).name?.trim() || account.display_name.split(" ")[0];
}
