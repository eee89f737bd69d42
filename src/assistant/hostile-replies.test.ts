/*
 * Checks that the readers of a reply stay quick on very long, repetitive texts. Each reader is run
 * over every piece, repeated to about 100,000 characters, and the pieces that take too long are
 * gathered.
 */
import { rowAside, statOf } from "./card-facts";
import { promoteEventName } from "./event-name";
import { linkRuns } from "./link-runs";
import { plainWords } from "./plain-words";
import { presentReply } from "./presented-reply";
import { cardFromLine, parseCards } from "./reply-cards";
import { liftDate } from "./reply-dates";
import { hasTimeRange, takeFact } from "./reply-facts";

const LENGTH = 100_000;
// Far above one reading of a text, far below one reading from each of its characters.
const LIMIT_MS = 3_000;

/**
 * Some readers take more than a text, so those are wrapped to put the long text where it matters.
 */
const READERS: Record<string, (text: string) => unknown> = {
  presentReply,
  linkRuns,
  plainWords,
  parseCards,
  cardFromLine,
  liftDate,
  takeFact,
  hasTimeRange,
  promoteEventName: (text) => promoteEventName("Friday", text),
  statOf: (text) => statOf({ title: text, detail: text }),
  rowAside: (text) => rowAside({ title: "", detail: text }),
};

/**
 * The first string is spread into single characters, the last of them half of an emoji. The others
 * are beginnings and fragments of times, lists, links and cards.
 */
const PIECES = [
  ..." \n1[(*_!,-—:\ud800",
  "1,",
  "1-",
  "1.",
  "1 ",
  "10:00 ",
  "5 may ,",
  "on ",
  " from ",
  "**",
  "- a\n",
  "- \n",
  "[a](http://a",
  "[[cards]]",
  '[{"title":',
  "http://",
  "http://a ",
  "(http://a",
  "http://a\n/b\n",
  "/b\n",
  " img=a",
  " src=",
];

/**
 * "10:00 " has 6 characters and is repeated 16,666 times, as `repeat` drops the fraction. The run
 * is read alone, after a date and a price, and within an address; the time is that of all three.
 */
function readingTime(read: (text: string) => unknown, piece: string): number {
  const run = piece.repeat(LENGTH / piece.length);
  const start = Date.now();
  for (const text of [run, `5 May ₹1 ${run}!`, `http://a${run} a`]) read(text);
  return Date.now() - start;
}

test.each(Object.entries(READERS))("%s reads a long text in one go", (_, read) => {
  // Gathering the slow pieces first makes a failing test name them all.
  const slowPieces = PIECES.filter((piece) => readingTime(read, piece) > LIMIT_MS);
  expect(slowPieces).toEqual([]);
});
