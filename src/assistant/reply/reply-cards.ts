/*
 * Builds cards from two sources, a JSON list and single bullet lines. A bullet first has its end
 * tags cut off, then its addresses taken out, and only then is it split into title and detail.
 * Both sources end in settle, which strips markdown, lets an event's name replace a day, lifts a
 * date out of the words and fills an empty title from the detail.
 */
import { parseJsonList } from "../../platform/parse-json";
import { written } from "../../services/http/record-reader";
import { oneSpaced } from "../../words/one-spaced";
import { isWebAddress, wordsAndLinks } from "../../words/web-address";
import type { ReplyCard } from "../types";
import { promoteEventName } from "./event-name";
import { plainWords } from "./plain-words";
import { liftDate } from "./reply-dates";

// Where an address stood, with the marks that only held it.
const GAP = "\0";
/**
 * Brackets go only as a pair: "(address)," vanishes whole, while in "(address near the park)" the
 * opening one stays.
 */
const HELD_GAP = /([(<]?)\0[.,;:!?*]*([)>]?)/g;

export function cardHasImage({ image = "" }: ReplyCard): boolean {
  return image.startsWith("find:") || image.startsWith("portrait:") || isWebAddress(image);
}

/** The cards that a reply carries as JSON; whatever is no card is passed over. */
export function parseCards(json: string): ReplyCard[] {
  return parseJsonList(json)
    .map((element) => {
      const { title, detail, url, image } = (element ?? {}) as Record<string, unknown>;
      return settle(textFrom(title), textFrom(detail), textFrom(url), textFrom(image));
    })
    .filter((card) => card.title);
}

const textFrom = (value: unknown) => written()(value).trim();

/** Reads "Title — detail src=link img=picture", the text of one bullet. */
export function cardFromLine(line: string): ReplyCard {
  // Both tags are matched at the end of the text, so src is found only once an img after it is cut
  // off.
  const [beforeImage, image] = splitTag(line, /\simg=(\S+)$/);
  const [words, source] = splitTag(beforeImage, /\ssrc=(\S+)$/);

  const runs = wordsAndLinks(words);
  const lastAddress = runs.filter((run) => run.href).at(-1)?.text ?? "";
  const spoken = runs
    .map((run) => (run.href ? GAP : run.text))
    .join("")
    .replace(HELD_GAP, (_, open: string, close: string) => (open && close ? "" : open + close));

  const text = oneSpaced(spoken).replace(/[—-]$/, "").trim();
  // The colon separates only where no spaced dash does. Further separators become dashes in the
  // detail, as in "open till 11 pm — near the park".
  const separator = text.includes(" — ") ? " — " : ": ";
  const [title = "", ...details] = text.split(separator).filter(Boolean);
  return settle(title, details.join(" — "), source || lastAddress, image);
}

function splitTag(line: string, tag: RegExp): [rest: string, value: string] {
  const text = line.trim();
  const found = tag.exec(text);
  return found ? [text.slice(0, found.index), found[1]] : [text, ""];
}

function settle(title: string, detail: string, url: string, image: string): ReplyCard {
  const named = promoteEventName(plainWords(title), plainWords(detail));
  const head = liftDate(named.title);
  const tail = liftDate(named.detail);
  // A card has room for one date; a second one stays in the words.
  const isOtherDate = head.when && tail.when && head.when !== tail.when;
  // With 12 March as the title and "lunch moved from 10 March" as the detail, the detail keeps its
  // date.
  const rest = isOtherDate ? named.detail : tail.rest;
  const when = head.when || tail.when;
  // If the title was empty or nothing but a date, the detail moves up and its own place is left
  // empty.
  const words = capitalised(head.rest || rest);
  // A date that has to serve as the title isn't repeated in "when".
  return {
    title: words || when,
    detail: head.rest && rest,
    when: (words && when) || undefined,
    url: url || undefined,
    image: image || undefined,
  };
}

function capitalised(text: string): string {
  // A small letter before a capital stays, as in "iPhone".
  return text.replace(/^[a-z](?![A-Z])/, (letter) => letter.toUpperCase());
}
