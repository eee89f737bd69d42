/*
 * Answers questions about what is on, from the events the phone has uploaded. One answerer goes by
 * the wording of the text, the other by a day that stands alone, and both return null when the
 * text isn't for them. They share one function, which lists the events of the named period or,
 * without one, those still to come.
 */
import { DAY } from "../clock";
import type { Answer, Answerer, Question } from "./answer";
import { calendarOf, type PhoneEvent } from "./calendar";
import { type Card, withCards } from "./cards";
import { onlyMentions } from "./mentions";
import { type Period, periodIn } from "./periods";
import { clockName, dateName, phoneTime } from "./phone-time";

const SHOWN = 10;
const SHOWN_NEXT = 3;

const NEXT = /\bwhat(?:['’]?s| is) next\b|\bnext (?:event|meeting|appointment)\b|^next\W*$/i;
const ASKS =
  /\b(?:what(?:['’]?s| is)|anything|something) (?:on|planned)\b|\b(?:events|calendar|agenda|schedule|appointments?|meetings?)\b|\b(?:my|the) (?:day|week|plans?)\b/i;
/** These ask for events when they name a day: "am I free tomorrow". */
const ASKS_OF_DAY = /\b(?:do|have|am|are) (?:I|we)\b/i;
/** All that stands around a day for who asks about nothing else. */
const DAY_ALONE = /^(?:\W|\b(?:and|so|how|what|s|is|about|on)\b)*$/i;

/**
 * The send texts are in lower case because tellDays compares them with the lowercased question, to
 * leave out the chip just used. "Add event" has no send and so stays.
 */
const CHIPS = [
  { label: "Today", send: "what's on today" },
  { label: "Tomorrow", send: "what's on tomorrow" },
  { label: "What's next", send: "what's next" },
  { label: "Add event", fill: "add " },
];

/** What is on, out of the calendar that the phone has sent. */
export const answerDays: Answerer = (question) => {
  const { text, world, account } = question;
  if (onlyMentions(text)) return null;
  // Words such as "am I" are too common to count alone, so they need a day beside them.
  const asks =
    ASKS.test(text) ||
    NEXT.test(text) ||
    (ASKS_OF_DAY.test(text) && periodIn(text, phoneTime(world, account), "ahead"));
  return asks ? tellDays(question) : null;
};

/** "And Friday?" may also be the day that an order lacks. */
export const answerDayAlone: Answerer = (question) => {
  const { text, world, account } = question;
  const period = periodIn(text, phoneTime(world, account), "ahead");
  // The rest is what remains around the day: "and friday?" leaves only words that DAY_ALONE
  // allows, while "milk on friday" leaves "milk" and gives null.
  return period && DAY_ALONE.test(period.rest) ? tellDays(question) : null;
};

function tellDays({ text, world, account }: Question): Answer {
  const { isOn, events } = calendarOf(world, account);
  if (!isOn) {
    return {
      body: "I can't see your calendar yet. Tap **Calendar** above, allow it, and ask me again.",
    };
  }
  const now = phoneTime(world, account);
  const period = periodIn(text, now, "ahead");
  return {
    ...(period ? eventsIn(period, events) : eventsAfter(now, events, text)),
    suggestions: CHIPS.filter(({ send }) => send !== text.toLowerCase()),
  };
}

function eventsIn(period: Period, events: PhoneEvent[]): Answer {
  // The period's end is exclusive. For Friday, an event from Thursday 22:00 to Friday 00:00 is
  // out, but one that starts and ends at Friday 00:00 is in, thanks to the last condition.
  const meant = events.filter(
    ({ from, to }) => from < period.to && (to > period.from || from >= period.from),
  );
  if (!meant.length) return { body: `Your calendar has nothing ${period.name}.` };
  const isOneDay = period.to.getTime() - period.from.getTime() === DAY;
  const cards = meant.slice(0, SHOWN).map((event) => eventCard(event, period.from, isOneDay));
  return { body: withCards(`${countOf(meant)} ${period.name}:`, cards) };
}

function eventsAfter(now: Date, events: PhoneEvent[], text: string): Answer {
  const isNext = NEXT.test(text);
  // At 10:30, a meeting from 10:00 to 11:00 is no longer "next", but still counts among those to
  // come.
  const coming = events.filter(({ from, to }) => (isNext ? from : to) > now);
  if (!coming.length) return { body: "Your calendar has nothing more to come." };
  // Nothing is sorted here, so the first cards are the soonest only if the events are held in
  // order of their start.
  const cards = coming
    .slice(0, isNext ? SHOWN_NEXT : SHOWN)
    .map((event) => eventCard(event, now, false));
  return { body: withCards(isNext ? "Next:" : `${countOf(coming)} to come:`, cards) };
}

const countOf = (events: PhoneEvent[]) =>
  events.length > 1 ? `${events.length} events` : "One event";

/** An event that has begun before `first` is told of as one of that day. */
function eventCard(
  { title, location, isAllDay, from, to }: PhoneEvent,
  first: Date,
  isDayKnown: boolean,
): Card {
  const date = ` on ${dateName(from > first ? from : first)}`;
  const hours = to > from ? `${clockName(from)} to ${clockName(to)}` : clockName(from);
  // Any event of 24 hours or more is told as all day, such as Monday 09:00 to Tuesday 09:00. It
  // keeps its date even where the heading names the day.
  const isWholeDay = isAllDay || to.getTime() - from.getTime() >= DAY;
  const when = isWholeDay ? `All day${date}` : hours + (isDayKnown ? "" : date);
  return { title, detail: [when, location].filter(Boolean).join(", ") };
}
