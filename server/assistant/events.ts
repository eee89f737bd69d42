import { DAY, HOUR, MINUTE } from "../clock";
import type { Answerer, StagedEvent } from "./answer";
import { askFor } from "./missing";
import { clockName, dayName, dayOf, phoneTime } from "./phone-time";
import { readWhen, type When } from "./when-words";

const ORDER =
  /^(?:please )?(?:add|schedule|put|remind me(?: (?:to|of|about)|(?= (?:tonight|tomorrow|on|at|in|next|\w+day)\b)))\b(?: an?\b| the\b)?(?: (?:new )?event\b:?)?\s*/i;
const IN_CALENDAR = /\s*\b(?:to|in|into|on) (?:my|the) calendar\b/i;

/** Stages what somebody wants in their calendar. The phone writes it there once they agree. */
export const answerEvent: Answerer = ({ text, world, account }) => {
  if (!ORDER.test(text)) return null;
  const now = phoneTime(world, account);
  const said = readWhen(text.replace(ORDER, "").replace(IN_CALENDAR, ""), now);
  // "Remind me tomorrow to call".
  const when = { ...said, rest: said.rest.replace(/^to /i, "") };
  if (!when.day && when.from === undefined) return null;
  if (!when.rest) return askFor("What is it called?", "Add event", `${text} `);

  const event = eventAt(when, now);
  if (new Date(event.starts_at.slice(0, "2026-12-25".length)).getTime() + DAY <= now.getTime()) {
    return askFor("That day has passed. Which one do you mean?", "Add event", `add ${when.rest} `);
  }
  return { body: inWords(event, when.lastDay), pending_event: event };
};

/** For an event that nobody has given a day. */
export const answerUndatedEvent: Answerer = ({ text }) => {
  if (!ORDER.test(text)) return null;
  const name = text.replace(ORDER, "").replace(IN_CALENDAR, "").trim();
  return askFor(
    "When is it? Say for example “friday 4 pm”.",
    "Add event",
    `add ${name}${name && " "}`,
  );
};

function eventAt({ day, lastDay, from, to, rest }: When, now: Date): StagedEvent {
  const [, name = rest, location] = /^(.+?) at ((?:the |\p{Lu}).+)$/u.exec(rest) ?? [];
  const title = name.charAt(0).toUpperCase() + name.slice(1);
  const start = (day ?? dayOf(now)).getTime();
  const staged = { title, location, status: "pending" } as const;
  if (lastDay) {
    // Phones give an all-day event one day.
    const end = lastDay.getTime() + DAY;
    return { ...staged, starts_at: wallTime(start), ends_at: wallTime(end), all_day: false };
  }
  if (from === undefined) return { ...staged, starts_at: dateOnly(start), all_day: true };

  let starts = start + from * MINUTE;
  // An hour without a day is the next such hour.
  if (!day && starts <= now.getTime()) starts += DAY;
  const ends = to === undefined ? starts + HOUR : starts + (to - from) * MINUTE;
  return { ...staged, starts_at: wallTime(starts), ends_at: wallTime(ends), all_day: false };
}

const dateOnly = (time: number): string => new Date(time).toISOString().slice(0, 10);

/** Without an offset: the phone reads it by its own clock, also across a change of the clocks. */
const wallTime = (time: number): string => new Date(time).toISOString().slice(0, 19);

function inWords(event: StagedEvent, lastDay?: Date): string {
  const { title, location, starts_at, ends_at, all_day } = event;
  const [starts, ends] = [starts_at, ends_at ?? ""].map((time) => new Date(`${time}Z`));
  const what = `**${title}**${location ? ` at ${location}` : ""}`;
  if (all_day) return `${what}, all day on ${dayName(new Date(starts_at))}.`;
  if (lastDay) return `${what}, from ${dayName(starts)} to ${dayName(lastDay)}.`;
  return `${what} on ${dayName(starts)}, from ${clockName(starts)} to ${clockName(ends)}.`;
}
