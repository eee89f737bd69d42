import type { Account } from "../accounts";
import type { SentMail } from "../controls.types";
import { stateOf, type World } from "../world";
import type { Answer } from "./answer";
import { mailboxOf } from "./mailbox";

/** What has been sent, the latest first. */
export const outboxOf = stateOf((): SentMail[] => []);

/** Sends the mail that an answer has staged, unless it has gone already. */
export function sendStaged(world: World, account: Account, answer: Answer): void {
  const { pending_mail: mail, draft: text = "" } = answer;
  if (mail?.status !== "pending") return;
  mail.status = "sent";
  outboxOf(world).unshift({
    from: mailboxOf(world, account).address || account.email || account.phone,
    to: mail.address,
    subject: mail.subject,
    text,
    sent_at: world.clock.isoNow(),
  });
}
