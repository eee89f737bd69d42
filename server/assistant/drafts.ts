import type { Answerer } from "./answer";
import { inVoiceOf, offersClone } from "./clone";
import { askFor } from "./missing";
import { messageFrom } from "./orders";

/**
 * What remains after this match is the content, so "draft a message" leaves nothing and leads to a
 * question.
 */
const ORDER =
  /^(?:please )?(?:draft|write|compose)\b(?: me)?(?: an?\b)?(?: (?:short |quick |new )?(?:message|text|note|reply|letter)\b)?\s*:?\s*/i;

/** Writes a message for the user to copy. */
export const answerDraft: Answerer = ({ text, world, account }) => {
  if (!ORDER.test(text)) return null;
  const order = text.replace(ORDER, "");
  if (!order) {
    return askFor("To whom, and what shall it say?", "Draft", "Draft a message: tell ");
  }
  const draft = inVoiceOf(world, account, messageFrom(order));
  if (!offersClone(world, account)) return { body: "Here you go:", draft };
  return {
    body: "Here you go. Shall I write the way you do from now on?",
    draft,
    clone_offer: true,
  };
};
