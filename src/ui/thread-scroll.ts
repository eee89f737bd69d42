/** As far from its end, in points, the thread still counts as being there. */
const NEAR_END = 140;
/** So far from it, somebody must have scrolled away. */
const AWAY_FROM_END = 200;
/** As near its top, older posts are wanted. */
const NEAR_TOP = 72;
/** Content that is higher than the thread by no more than this has no top to reach. */
const HARDLY_SCROLLS = 32;
/** Content that is higher by no more than this always shows its end. */
const NEARLY_FITS = 96;

/** Where the thread stands, in points, and who moves it. */
export interface ThreadScroll {
  offset: number;
  height: number;
  contentHeight: number;
  /** What comes at the end is brought into sight. */
  followsEnd: boolean;
  /** The user has taken over the scrolling. */
  isTaken: boolean;
  hasBeenAtEnd: boolean;
  /** The user types among the posts: nothing may scroll the field out of sight. */
  isTyping: boolean;
  /** The phone's back has taken the keyboard down. The field keeps its focus, but nobody types in it. */
  isKeyboardLowered: boolean;
  /** The height of the content when older posts were put above it, until they are laid out. */
  heightBefore: number | null;
  /** Older posts couldn't be loaded, and aren't asked for again before the user drags once more. */
  hasFailed: boolean;
}

export const openedThread: ThreadScroll = {
  offset: 0,
  height: 0,
  contentHeight: 0,
  followsEnd: true,
  isTaken: false,
  hasBeenAtEnd: false,
  isTyping: false,
  isKeyboardLowered: false,
  heightBefore: null,
  hasFailed: false,
};

export type ThreadEvent =
  | { kind: "dragged" }
  | { kind: "scrolled"; offset: number; toEnd: number }
  | { kind: "laid out"; height: number }
  | { kind: "content laid out"; contentHeight: number }
  | { kind: "older posts added" }
  | { kind: "older posts failed" }
  | { kind: "replies opened" }
  | { kind: "typing"; isTyping: boolean }
  | { kind: "keyboard shown" }
  | { kind: "keyboard lowered" }
  | { kind: "sent" };

/** What an event calls for. */
export type ThreadMove =
  { to: "end"; animated: boolean } | { to: number; animated: false } | "load older posts";

type Step = readonly [ThreadScroll, ThreadMove?];

/** Keeps the newest posts in sight until the user scrolls away, and from then on what the user reads. */
export function threadScroll(thread: ThreadScroll, event: ThreadEvent): Step {
  switch (event.kind) {
    case "dragged":
      return [{ ...thread, isTaken: true, hasFailed: false }];
    case "scrolled":
      return scrolled({ ...thread, offset: event.offset }, event.toEnd);
    case "laid out":
      return atEnd({ ...thread, height: event.height });
    case "content laid out":
      return contentLaidOut(thread, event.contentHeight);
    case "older posts added":
      return [{ ...thread, heightBefore: thread.contentHeight }];
    case "older posts failed":
      return [{ ...thread, hasFailed: true }];
    case "replies opened":
      return [{ ...thread, isTaken: true, followsEnd: false }];
    case "typing":
      return [{ ...thread, isTyping: event.isTyping, isKeyboardLowered: false }];
    case "keyboard lowered":
      return [{ ...thread, isKeyboardLowered: true }];
    case "keyboard shown": {
      const next = { ...thread, isKeyboardLowered: false };
      return next.isTyping ? [next] : atEnd({ ...next, followsEnd: true }, true);
    }
    case "sent":
      return keepsField(thread)
        ? [thread]
        : atEnd({ ...thread, followsEnd: true, isTaken: false, hasBeenAtEnd: false });
  }
}

const keepsField = ({ isTyping, isKeyboardLowered }: ThreadScroll) =>
  isTyping && !isKeyboardLowered;

const atEnd = (thread: ThreadScroll, animated = false): Step =>
  thread.followsEnd && !keepsField(thread) ? [thread, { to: "end", animated }] : [thread];

function scrolled(thread: ThreadScroll, toEnd: number): Step {
  const { offset, height, contentHeight, heightBefore, hasBeenAtEnd } = thread;
  const isNearEnd = toEnd < NEAR_END;
  // The end also moves away when the content grows, but not as far.
  const isTaken = thread.isTaken || (hasBeenAtEnd && toEnd > AWAY_FROM_END);
  if (!isTaken) return [{ ...thread, hasBeenAtEnd: hasBeenAtEnd || isNearEnd }];
  const next = { ...thread, isTaken, followsEnd: isNearEnd };
  const isAtTop = offset < NEAR_TOP && contentHeight > height + HARDLY_SCROLLS;
  // It is no longer the top once older posts have come.
  return isAtTop && heightBefore === null && !thread.hasFailed
    ? [next, "load older posts"]
    : [next];
}

function contentLaidOut(thread: ThreadScroll, contentHeight: number): Step {
  const { height, heightBefore, offset, followsEnd } = thread;
  // Browsers tell of a height twice.
  if (contentHeight === thread.contentHeight) return [thread];
  const next = { ...thread, contentHeight, heightBefore: null };
  if (heightBefore === null) {
    const nearlyFits = height > 0 && contentHeight <= height + NEARLY_FITS;
    return atEnd({ ...next, followsEnd: followsEnd || nearlyFits });
  }
  // What the user reads stays in its place.
  const to = offset + contentHeight - heightBefore;
  return to > offset
    ? [
        { ...next, offset: to },
        { to, animated: false },
      ]
    : [next];
}
