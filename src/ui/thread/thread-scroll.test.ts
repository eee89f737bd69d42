import { openedThread, type ThreadEvent, type ThreadMove, threadScroll } from "./thread-scroll";

const height = (points: number): ThreadEvent => ({
  kind: "content laid out",
  contentHeight: points,
});
const newer = (points: number): ThreadEvent[] => [{ kind: "newer lines" }, height(points)];
const scroll = (offset: number, toEnd: number): ThreadEvent => ({
  kind: "scrolled",
  offset,
  toEnd,
});
const typing: ThreadEvent = { kind: "typing", isTyping: true };
const dragged: ThreadEvent = { kind: "dragged" };
const keyboard = (went: "shown" | "lowered"): ThreadEvent => ({ kind: `keyboard ${went}` });
const sent: ThreadEvent = { kind: "sent" };
const lower: ThreadEvent = { kind: "laid out", height: 450 };

/** Opens something under the last line, 100 points high, whose own end is the thread's. */
const open: ThreadEvent = { kind: "opened", id: "last", height: 100 };
const close: ThreadEvent = { kind: "opened", id: null, height: 0 };
const more = (at: "start" | "end"): ThreadEvent => ({ kind: "opened more", atEnd: at === "end" });
const grown: ThreadEvent = { kind: "line laid out", id: "last", top: 300, height: 180 };
const older = "load older lines";
/** So much of it has come. */
const grow = (points: number): ThreadEvent[] => [
  height(3000 + points),
  { kind: "line laid out", id: "last", top: 2900, height: 100 + points },
];

/** A thread 600 points high, with 3000 points of lines, that stands at its end. */
const opened = [{ kind: "laid out", height: 600 }, height(3000), scroll(2400, 0)] as const;
const toEnd: ThreadMove = { to: "end", animated: false };
const to = (offset: number): ThreadMove => ({ to: offset, animated: false });

function movesAfter(...events: ThreadEvent[]): ThreadMove[] {
  let thread = openedThread;
  return events.flatMap((event) => {
    const [next, ...moves] = threadScroll(thread, event);
    thread = next;
    return moves;
  });
}

test.each<[string, ThreadEvent[], ThreadMove[]]>([
  ["at the end, new lines are followed", newer(3100), [toEnd]],
  ["a little above the end, too", [scroll(2200, 200), ...newer(3100)], [toEnd]],
  ["further up, they aren't", [scroll(2199, 201), ...newer(3100)], []],
  [
    "nor where the user's hand has stopped, a little above",
    [dragged, scroll(2260, 140), ...newer(3100)],
    [],
  ],
  [
    "back at the end, they are again",
    [dragged, scroll(1000, 1400), scroll(2261, 139), ...newer(3100)],
    [toEnd],
  ],
  ["a picture that comes late is followed from the very end", [dragged, height(3100)], [toEnd]],
  ["but not from a little above", [dragged, scroll(2300, 100), height(3100)], []],
  [
    "a thread that nearly fits always shows its newest line",
    [dragged, scroll(0, 140), ...newer(696)],
    ["load older lines", toEnd],
  ],
  ["the top that shows by itself asks for nothing", [scroll(71, 190)], []],
  [
    "the top that the user scrolls to asks for older lines",
    [dragged, scroll(71, 2329)],
    ["load older lines"],
  ],
  [
    "after a failure another drag does",
    [
      dragged,
      scroll(71, 2329),
      { kind: "older lines failed" },
      scroll(60, 2340),
      dragged,
      scroll(50, 2350),
    ],
    ["load older lines", "load older lines"],
  ],
  [
    "or a network that is back, for who still stands there",
    [
      dragged,
      scroll(71, 2329),
      { kind: "older lines failed" },
      { kind: "server reached again" },
      { kind: "server reached again" },
    ],
    ["load older lines", "load older lines"],
  ],
  ["a place below the top doesn't", [dragged, scroll(72, 2328)], []],
  [
    "what leaves no top to scroll to asks by itself",
    [dragged, scroll(1000, 1400), height(632), scroll(0, 32)],
    ["load older lines"],
  ],
  ["the keyboard brings up the end", [keyboard("shown")], [{ to: "end", animated: true }]],
  ["what is opened at the end comes into sight", [open, ...grow(60)], [to(2472)]],
  [
    "a lot of it as far as the line's own end stays",
    [open, ...grow(60), scroll(2460, 0), ...grow(900)],
    [to(2472), to(2912)],
  ],
  ["what shows already moves nothing", [scroll(2300, 100), open, ...grow(-200)], []],
  ["nor does what grows once the user has scrolled on", [open, dragged, ...grow(60)], []],
  [
    "what is opened and closed at the end",
    [open, ...grow(60), close, height(3000), ...newer(3100)],
    [to(2472), toEnd],
  ],
  [
    "what was opened at the end stays above the lower edge when the thread gets lower",
    [open, ...grow(60), scroll(2460, 0), lower],
    [to(2472), to(2610)],
  ],
  [
    "so does what stands there further up, and it comes back with the height",
    [dragged, scroll(1000, 1400), lower, { kind: "laid out", height: 600 }],
    [to(1150), to(1000)],
  ],
  [
    "a thread that shows whole has nowhere to go, and what is opened next comes into sight",
    [height(300), open, height(400), lower, close, open, height(480), grown],
    [toEnd, older, older, to(0), older, older, to(42)],
  ],
  [
    "more of what is open comes above what is read",
    [open, ...grow(900), scroll(2812, 488), more("start"), ...grow(1400)],
    [to(2912), to(3312)],
  ],
  [
    "a reply that was sent comes above its field",
    [open, ...grow(60), scroll(2460, 0), dragged, more("end"), ...grow(120)],
    [to(2472), to(2520)],
  ],
  [
    "but moves nothing for who has scrolled away from there",
    [open, ...grow(60), dragged, scroll(1000, 1460), more("end"), ...grow(120)],
    [to(2472)],
  ],
  [
    "and what comes at the end after it still moves nothing",
    [dragged, scroll(1000, 1400), more("start"), ...newer(3100)],
    [],
  ],
  [
    "a reply that is being typed stays, whatever comes",
    [typing, keyboard("shown"), ...newer(3900)],
    [],
  ],
  [
    "once the keyboard is down, new lines are followed again",
    [typing, keyboard("lowered"), ...newer(3900)],
    [toEnd],
  ],
  [
    "and when it is up again over the same field, they aren't",
    [typing, keyboard("lowered"), keyboard("shown"), ...newer(3900)],
    [],
  ],
  ["also when a message was sent just before", [typing, sent, ...newer(3900)], []],
  [
    "what was sent is shown from anywhere",
    [dragged, scroll(900, 1500), sent, ...newer(3900)],
    [toEnd, toEnd],
  ],
])("%s", (_, events, moves) => {
  expect(movesAfter(...opened, ...events).slice(2)).toEqual(moves);
});
