import { openedThread, type ThreadEvent, type ThreadMove, threadScroll } from "./thread-scroll";

const height = (points: number): ThreadEvent => ({
  kind: "content laid out",
  contentHeight: points,
});
const scroll = (offset: number, toEnd: number): ThreadEvent => ({
  kind: "scrolled",
  offset,
  toEnd,
});
const typing: ThreadEvent = { kind: "typing", isTyping: true };
const dragged: ThreadEvent = { kind: "dragged" };

/** A thread 600 points high, with 3000 points of posts, that stands at its end. */
const opened = [{ kind: "laid out", height: 600 }, height(3000), scroll(2400, 0)] as const;
const toEnd: ThreadMove = { to: "end", animated: false };

function movesAfter(...events: ThreadEvent[]): ThreadMove[] {
  let thread = openedThread;
  return events.flatMap((event) => {
    const [next, move] = threadScroll(thread, event);
    thread = next;
    return move ? [move] : [];
  });
}

test.each<[string, ThreadEvent[], ThreadMove[]]>([
  ["at the end, new posts are followed", [height(3100)], [toEnd]],
  ["a little above the end, too", [scroll(2200, 200), height(3100)], [toEnd]],
  ["further up, they aren't", [scroll(2199, 201), height(3100)], []],
  [
    "nor where the user's hand has stopped, a little above",
    [dragged, scroll(2260, 140), height(3100)],
    [],
  ],
  [
    "back at the end, they are again",
    [dragged, scroll(1000, 1400), scroll(2261, 139), height(3100)],
    [toEnd],
  ],
  [
    "a thread that nearly fits always shows its end",
    [dragged, scroll(0, 140), height(696)],
    ["load older posts", toEnd],
  ],
  ["the top that shows by itself asks for nothing", [scroll(71, 190)], []],
  [
    "the top that the user scrolls to asks for older posts",
    [dragged, scroll(71, 2329)],
    ["load older posts"],
  ],
  [
    "after a failure only another drag does",
    [
      dragged,
      scroll(71, 2329),
      { kind: "older posts failed" },
      scroll(60, 2340),
      dragged,
      scroll(50, 2350),
    ],
    ["load older posts", "load older posts"],
  ],
  ["a place below the top doesn't", [dragged, scroll(72, 2328)], []],
  ["nor does a thread that hardly scrolls", [height(632), dragged, scroll(0, 32)], [toEnd]],
  ["the keyboard brings up the end", [{ kind: "keyboard shown" }], [{ to: "end", animated: true }]],
  [
    "replies that open at the end aren't scrolled past",
    [{ kind: "replies opened" }, height(3900)],
    [],
  ],
  [
    "a reply that is being typed stays, whatever comes",
    [typing, { kind: "keyboard shown" }, height(3900)],
    [],
  ],
  [
    "once the keyboard is down, new posts are followed again",
    [typing, { kind: "keyboard lowered" }, height(3900)],
    [toEnd],
  ],
  [
    "and when it is up again over the same field, they aren't",
    [typing, { kind: "keyboard lowered" }, { kind: "keyboard shown" }, height(3900)],
    [],
  ],
  ["also when a message was sent just before", [typing, { kind: "sent" }, height(3900)], []],
  [
    "what was sent is shown from anywhere",
    [dragged, scroll(900, 1500), { kind: "sent" }, height(3900)],
    [toEnd, toEnd],
  ],
])("%s", (_, events, moves) => {
  expect(movesAfter(...opened, ...events).slice(2)).toEqual(moves);
});

test("older posts come in above what is read, also when somebody writes meanwhile", () => {
  const atTop = [...opened, dragged, scroll(50, 2350)];
  const added: ThreadEvent = { kind: "older posts added" };
  const meanwhile = [height(3100), added, scroll(50, 2450)];
  expect(movesAfter(...atTop, ...meanwhile, height(5100), height(5200)).slice(2)).toEqual([
    "load older posts",
    { to: 2050, animated: false },
  ]);
});
