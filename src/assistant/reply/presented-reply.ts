/*
 * Turns a reply into one of five faces: text, bullets, rail, stats or rows. A cards block with at
 * least two readable cards is used first, then two or more bullet lines, and otherwise the reply
 * is text. Both sources become cards that pass through faceFrom, which tells entities from remarks
 * and picks the face by how many entities have pictures, fit a pill or carry a link. The lines
 * around the cards that are no bullets become the intro.
 */
import { isWebAddress } from "../../words/web-address";
import type { ReplyCard, ReplyFace, ReplyStat } from "../types";
import { statOf } from "./card-facts";
import { plainParagraphs } from "./plain-words";
import { cardFromLine, cardHasImage, parseCards } from "./reply-cards";
import { takeFact } from "./reply-facts";

const CARDS_START = "[[cards]]";
const CARDS_END = "[[/cards]]";
const BULLET = /^\s*[-•]\s+/;

/** Chooses how a reply is shown by what it speaks of. */
export function presentReply(body?: string | null): ReplyFace {
  const reply = (body ?? "").trim();

  const start = reply.indexOf(CARDS_START);
  // The end mark is searched from the start mark on, so a stray one before it doesn't count.
  const end = start < 0 ? -1 : reply.indexOf(CARDS_END, start);
  if (end >= 0) {
    const cards = parseCards(reply.slice(start + CARDS_START.length, end));
    const around = reply.slice(0, start) + reply.slice(end + CARDS_END.length);
    if (cards.length >= 2) return faceFrom(introOf(around), cards);
  }

  const bullets = linesOf(reply).filter((line) => BULLET.test(line));
  if (bullets.length >= 2) {
    const cards = bullets.map((line) => cardFromLine(line.replace(BULLET, "")));
    return faceFrom(introOf(reply), cards);
  }

  // A reply with an opening cards mark stays as it came, since stripping markdown would change the
  // block's brackets too.
  return { kind: "text", body: start < 0 ? plainParagraphs(linesOf(reply)) : reply };
}

function linesOf(text: string): string[] {
  return text.split(/\r?\n/);
}

function introOf(text: string): string {
  return plainParagraphs(linesOf(text).filter((line) => !BULLET.test(line)));
}

function faceFrom(intro: string, cards: ReplyCard[]): ReplyFace {
  const entities = cards.filter(isEntity);
  if (entities.length < 2) return { kind: "bullets", intro, lines: linesFor(cards) };

  const notes = linesFor(cards.filter((card) => !isEntity(card)));
  // Half is enough: of three entities two qualify and one does not, as 4 >= 3 but 2 < 3.
  const isMost = (count: number) => count * 2 >= entities.length;

  const pictured = entities.filter(cardHasImage).length;
  if (pictured >= 2 && isMost(pictured)) return { kind: "rail", intro, cards: entities, notes };

  const stats: ReplyStat[] = [];
  const rows: ReplyCard[] = [];
  for (const entity of entities) {
    // A pill has no room for a date.
    const stat = entity.when ? undefined : statOf(entity);
    if (stat) stats.push(stat);
    else rows.push(entity);
  }
  const linked = entities.filter((entity) => entity.url).length;
  // A pill holds just a value and a label, so a link would be lost in it. Rows take all entities
  // in their first order, also those that gave a pill.
  if (isMost(stats.length) && !isMost(linked)) return { kind: "stats", intro, stats, rows, notes };
  return { kind: "rows", intro, cards: entities, notes };
}

/** Whether the card stands for something of its own, more than a remark. */
function isEntity(card: ReplyCard): boolean {
  if (card.url || card.when || cardHasImage(card)) return true;
  return takeFact(`${card.title} ${card.detail}`).fact !== "";
}

/** Bullets that held nothing but a mark or a label such as "[source]" leave no line. */
function linesFor(cards: ReplyCard[]): string[] {
  return cards.map(lineText).filter(Boolean);
}

function lineText({ title, detail, when, url = "" }: ReplyCard): string {
  const words = [title, detail].filter(Boolean).join(" — ");
  const dated = [words, when].filter(Boolean).join(" · ");
  return [dated, isWebAddress(url) && url].filter(Boolean).join(" ");
}
