import type { LineId } from "./near-lines";

/** As far from its end, in points, the thread still counts as being there. */
const NEAR_END = 140;
/** So far from it, somebody must have scrolled away. */
const AWAY_FROM_END = 200;
/** Phones round. */
const AT_END = 4;
/** As near its top, older lines are wanted. */
const NEAR_TOP = 72;
/** Content that is higher than the thread by no more than this has no top to scroll to. */
const HARDLY_SCROLLS = 32;
/** Content that is higher by no more than this always shows its newest line. */
const NEARLY_FITS = 96;
/** So much of a line's own end stays in sight above a lot that was opened under it. */
const OWN_END = 88;
/** Between what was opened and the lower edge of the thread. */
const MARGIN = 12;

/** Where the thread stands, in points, and who moves it. */
interface ThreadScroll {
  offset: number;
  /** From the lower edge of what shows to the end, as far as it was told. */
  toEnd: number;
  /** 0 until it is laid out. */
  height: number;
  contentHeight: number;
  /** What comes at the end is brought into sight. */
  followsEnd: boolean;
  /** The user has taken over the scrolling. */
  isTaken: boolean;
  hasBeenAtEnd: boolean;
  /** Newer lines have come, and aren't laid out yet. */
  hasNewer: boolean;
  /** The same of what is open under a line. */
  hasOpenedMore: boolean;
  /** The line that the user has opened something under, such as its replies. */
  openId: LineId | null;
  /** Where that ends, from the top of the content. */
  openEnd: number;
  /** Its height without that, for as long as what is opened comes into sight by itself. */
  ownHeight: number | null;
  /** The user types among the lines: nothing may scroll the field out of sight. */
  isTyping: boolean;
  /** The phone's back has taken the keyboard down. The field keeps its focus, but nobody types in it. */
  isKeyboardLowered: boolean;
  /** Older lines couldn't be loaded, and wait until the user drags once more, or there is a network again. */
  hasFailed: boolean;
}

export const openedThread: ThreadScroll = {
  offset: 0,
  toEnd: 0,
  height: 0,
  contentHeight: 0,
  followsEnd: true,
  isTaken: false,
  hasBeenAtEnd: false,
  hasNewer: false,
  hasOpenedMore: false,
  openId: null,
  openEnd: 0,
  ownHeight: null,
  isTyping: false,
  isKeyboardLowered: false,
  hasFailed: false,
};

export type ThreadEvent =
  | { kind: "dragged" }
  | { kind: "scrolled"; offset: number; toEnd: number }
  | { kind: "laid out"; height: number }
  | { kind: "content laid out"; contentHeight: number }
  | { kind: "newer lines" }
  | { kind: "older lines failed" }
  | { kind: "server reached again" }
  /** Something under a line, whose height was this; without an id it was closed. */
  | { kind: "opened"; id: LineId | null; height: number }
  /** What is open there goes on: at its beginning, or right above the field at its end. */
  | { kind: "opened more"; atEnd: boolean }
  /** A line has another height. */
  | { kind: "line laid out"; id: LineId; top: number; height: number }
  | { kind: "typing"; isTyping: boolean }
  | { kind: "keyboard shown" }
  | { kind: "keyboard lowered" }
  | { kind: "sent" };

/** What an event calls for. */
export type ThreadMove = { to: number | "end"; animated: boolean } | "load older lines";

type Step = readonly [ThreadScroll, ...ThreadMove[]];

/**
 * Keeps the newest lines in sight until the user scrolls away. What the user reads from then on stays
 * in its place by itself, whatever comes above it.
 */
export function threadScroll(thread: ThreadScroll, event: ThreadEvent): Step {
  switch (event.kind) {
    case "dragged":
      return [
        { ...thread, isTaken: true, hasOpenedMore: false, ownHeight: null, hasFailed: false },
      ];
    case "scrolled":
      return scrolled({ ...thread, offset: event.offset, toEnd: event.toEnd });
    case "laid out":
      return laidOut(thread, { ...thread, height: event.height });
    case "content laid out":
      return laidOut(thread, { ...thread, contentHeight: event.contentHeight });
    case "newer lines":
      // What was opened may have taken no more room than before.
      return [{ ...thread, hasNewer: true, hasOpenedMore: false }];
    case "older lines failed":
      return [{ ...thread, hasFailed: true }];
    case "server reached again": {
      const next = { ...thread, hasFailed: false };
      const isNearTop = next.offset < NEAR_TOP || hardlyScrolls(next);
      return thread.hasFailed && isNearTop ? [next, "load older lines"] : [next];
    }
    case "opened":
      return [
        {
          ...thread,
          isTaken: true,
          openId: event.id,
          ownHeight: event.id === null ? null : event.height,
          // A field that goes doesn't tell.
          isTyping: false,
        },
      ];
    case "opened more":
      // What comes below all that shows moves nothing.
      if (event.atEnd && thread.openEnd - OWN_END > thread.offset + thread.height) return [thread];
      return [{ ...thread, isTaken: true, hasOpenedMore: true, ownHeight: null }];
    case "line laid out":
      return showOpened(thread, event);
    case "typing":
      return [{ ...thread, isTyping: event.isTyping, isKeyboardLowered: false, ownHeight: null }];
    case "keyboard lowered":
      return [{ ...thread, isKeyboardLowered: true }];
    case "keyboard shown": {
      const next = { ...thread, isKeyboardLowered: false };
      return next.isTyping ? [next] : goToEnd(next, true);
    }
    case "sent":
      return keepsField(thread) ? [thread] : goToEnd(thread);
  }
}

const keepsField = ({ isTyping, isKeyboardLowered }: ThreadScroll) =>
  isTyping && !isKeyboardLowered;

/** The user wants to see the end, wherever the thread stands. */
const goToEnd = (thread: ThreadScroll, animated = false): Step => [
  { ...thread, followsEnd: true, isTaken: false, hasBeenAtEnd: false, ownHeight: null },
  { to: "end", animated },
];

function scrolled(thread: ThreadScroll): Step {
  const isNearEnd = thread.toEnd < NEAR_END;
  // The end also moves away when the content grows, but not as far.
  const isTaken = thread.isTaken || (thread.hasBeenAtEnd && thread.toEnd > AWAY_FROM_END);
  if (!isTaken) return [{ ...thread, hasBeenAtEnd: thread.hasBeenAtEnd || isNearEnd }];
  const next = { ...thread, isTaken, followsEnd: isNearEnd };
  const isAtTop = next.offset < NEAR_TOP && !hardlyScrolls(next);
  return isAtTop && !next.hasFailed ? [next, "load older lines"] : [next];
}

const hardlyScrolls = ({ height, contentHeight }: ThreadScroll) =>
  contentHeight <= height + HARDLY_SCROLLS;

function laidOut(before: ThreadScroll, now: ThreadScroll): Step {
  // Browsers tell of a height twice.
  if (now.height === before.height && now.contentHeight === before.contentHeight) return [before];
  // A phone may have told already that it holds what shows in its place.
  const toEnd = now.contentHeight - now.height - now.offset;
  const next = { ...now, toEnd, hasNewer: false, hasOpenedMore: false };
  const isShort = next.height > 0 && next.contentHeight > 0 && hardlyScrolls(next);
  const older: ThreadMove[] = isShort && !next.hasFailed ? ["load older lines"] : [];
  if (staysAtEnd(before, next) && !keepsField(next)) {
    return [{ ...next, toEnd: 0, followsEnd: true }, { to: "end", animated: false }, ...older];
  }
  if (holdsLowerEdge(before, next)) {
    const to = Math.max(0, toEnd + next.offset - Math.max(0, before.toEnd));
    const held = { ...next, offset: to, toEnd: before.toEnd };
    return [{ ...held, followsEnd: held.toEnd < NEAR_END }, { to, animated: false }, ...older];
  }
  return [{ ...next, followsEnd: toEnd < NEAR_END }, ...older];
}

/** What stands at the lower edge stays there, like the field of a reply that was sent. */
function holdsLowerEdge(before: ThreadScroll, now: ThreadScroll): boolean {
  if (before.hasOpenedMore) return true;
  // The field that is typed in comes into sight by itself.
  const isHeld = before.height > 0 && now.height > 0 && !keepsField(now);
  return isHeld && before.height !== now.height;
}

/** Newer lines come into sight from further away than what else changes its height. */
function staysAtEnd(before: ThreadScroll, now: ThreadScroll): boolean {
  if (before.hasNewer) return now.followsEnd || now.contentHeight <= now.height + NEARLY_FITS;
  return !now.isTaken || (now.openId === null && before.toEnd <= AT_END);
}

/** What was opened under a line comes into sight: the line's own end first, then as much as there is room. */
function showOpened(
  thread: ThreadScroll,
  { id, top, height }: Extract<ThreadEvent, { kind: "line laid out" }>,
): Step {
  const { openId, ownHeight, offset } = thread;
  if (id !== openId) return [thread];
  const next = { ...thread, openEnd: top + height };
  if (ownHeight === null) return [next];
  const start = top + Math.max(0, ownHeight - OWN_END);
  const to = Math.min(start, Math.max(offset, next.openEnd + MARGIN - thread.height));
  return to === offset ? [next] : [next, { to, animated: false }];
}
