import type { Answer, Question } from "./answer";
import { cloneOf, inVoiceOf } from "./clone";
import { sendStaged } from "./outbox";

/** "Ok" alone may mean "I have seen it", and sends nothing. */
const AGREES =
  /^(?:(?:ok|okay|sure|please)[\s,.!]+)*(?:(?:yes|yeah|yep|send it|send|go ahead|do it|add it)\b(?: (?:please|now))?[\s,.!]*)+$/i;

/** Does what the last answer has offered, when the user agrees to it in words. */
export function answerAgreement({ text, world, account }: Question, last?: Answer): Answer | null {
  if (!last || !AGREES.test(text)) return null;
  if (last.pending_mail?.status === "pending") {
    sendStaged(world, account, last);
    return { body: `Sent to ${last.pending_mail.to}.` };
  }
  if (last.pending_event?.status === "pending") {
    return { body: "Tap “Add to calendar” under it: only your phone can write it there." };
  }
  if (last.clone_offer && !cloneOf(world, account).isAccepted) {
    cloneOf(world, account).isAccepted = true;
    return { body: "In your words, then:", draft: inVoiceOf(world, account, last.draft ?? "") };
  }
  return null;
}
