import { rowAside, statOf } from "./card-facts";
import { promoteEventName } from "./event-name";
import { linkRuns } from "./link-runs";
import { plainWords } from "./plain-words";
import { presentReply } from "./presented-reply";
import { cardFromLine, parseCards } from "./reply-cards";
import { liftDate } from "./reply-dates";
import { hasTimeRange, takeFact } from "./reply-facts";

// The time that this process worked: a busy machine would stretch any other.
const { cpuUsage } = jest.requireActual<{ cpuUsage(): { user: number } }>("node:process");
const workedMs = () => cpuUsage().user / 1000;

const LENGTH = 50_000;
const PARTS = 10;
/** Shorter readings tell nothing of how they grow. */
const SHORT_MS = 500;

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

const PIECES = [
  ..." \n1[(*_!,-—:\ud800",
  "1,",
  "1-",
  "1.",
  "1 ",
  "10:00 ",
  "1 to ",
  "1°",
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

function readingTime(read: (text: string) => unknown, piece: string, length: number): number {
  const run = piece.repeat(length / piece.length);
  const start = workedMs();
  for (const text of [run, `5 May ₹1 ${run}!`, `http://a${run} a`]) read(text);
  return workedMs() - start;
}

/** Whether a text takes much longer than its parts do: as a busy machine slows both, it stays fair. */
function growsTooFast(read: (text: string) => unknown, piece: string): boolean {
  const whole = readingTime(read, piece, LENGTH);
  return whole > SHORT_MS && whole > 4 * PARTS * readingTime(read, piece, LENGTH / PARTS);
}

test.each(Object.entries(READERS))("%s reads a long text in one go", (_, read) => {
  // A busy machine can hold up one reading and not the other: what is slow is so each time.
  const isSlow = (piece: string) => [1, 2, 3].every(() => growsTooFast(read, piece));
  expect(PIECES.filter(isSlow)).toEqual([]);
});
