import type { Answer, Answerer, Question } from "./answer";
import { answerDayAlone, answerDays } from "./days";
import { answerDraft } from "./drafts";
import { answerEvent, answerUndatedEvent } from "./events";
import { answerInbox } from "./inbox";
import { answerMailOrder } from "./mail-order";
import { completedOrder } from "./missing";
import { answerMoney } from "./money";
import { answerNearby } from "./nearby";
import { answerNews } from "./news";
import { answerPeople, answerPerson } from "./people";
import { answerFromSaves, answerKeep, answerRead, answerSaved } from "./saves";
import { answerSmallTalk, help } from "./small-talk";
import { answerAgreement } from "./staged";
import { answerWeather } from "./weather";

/** The first that knows an answer gives it. */
const ANSWERERS: Answerer[] = [
  // Orders come first: what is to be written or noted may speak of anything.
  answerMailOrder,
  answerDraft,
  answerKeep,
  answerEvent,
  answerMoney,
  answerDays,
  answerUndatedEvent,
  answerInbox,
  answerRead,
  answerSaved,
  answerWeather,
  answerNearby,
  answerPeople,
  answerNews,
  answerSmallTalk,
];

/** These find something also in texts that complete an order. */
const GUESSERS: Answerer[] = [answerDayAlone, answerPerson, answerFromSaves];

/** Answers a question; `last` is what the assistant has said before it. */
export function answerTo(question: Question, last?: Answer): Answer {
  const order = completedOrder(question.text, last);
  return (
    answerAgreement(question, last) ??
    firstAnswer(ANSWERERS, question) ??
    (order ? firstAnswer(ANSWERERS, { ...question, text: order }) : null) ??
    firstAnswer(GUESSERS, question) ??
    help("I don't know that one. What I can do:")
  );
}

function firstAnswer(answerers: Answerer[], question: Question): Answer | null {
  for (const answerer of answerers) {
    const answer = answerer(question);
    if (answer) return answer;
  }
  return null;
}
