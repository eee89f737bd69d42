import type { Answer, Answerer, Question } from "./answer";
import { answerDays } from "./days";
import { answerDraft } from "./drafts";
import { answerEvent, answerUndatedEvent } from "./events";
import { answerInbox } from "./inbox";
import { answerMailOrder } from "./mail-order";
import { answerMoney } from "./money";
import { answerNearby } from "./nearby";
import { answerNews } from "./news";
import { answerPeople, answerPerson } from "./people";
import { answerFromSaves, answerKeep, answerRead, answerSaved } from "./saves";
import { answerSmallTalk, help } from "./small-talk";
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
  answerPerson,
  answerFromSaves,
];

export function answerTo(question: Question): Answer {
  for (const answerer of ANSWERERS) {
    const answer = answerer(question);
    if (answer) return answer;
  }
  return help(/\bhelp\b|\bcan you do\b/i.test(question.text));
}
