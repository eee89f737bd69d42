/** How the field that the user types in stands to the keyboard. */
export interface FieldPlace {
  /** How far its lower edge would lie below the page's, were the page not scrolled. */
  end: number;
  /** How far that lies too low to be seen well; below zero above the keyboard. */
  hidden: number;
}

interface FollowedPlace extends FieldPlace {
  /** False once the user has scrolled away from the field. */
  isFollowed: boolean;
  /** How far the page is to scroll on. */
  scrollBy: number;
  /** How much was hidden when the page had come to rest too early, and was sent on once more. */
  sentOnAt: number | null;
}

const SMALLEST_SCROLL = 8;

/** Measured twice, the same place can differ by a fraction. */
const isSame = (a: number, b: number | null | undefined) =>
  typeof b === "number" && Math.abs(a - b) <= 0.5;

/**
 * Brings a field back that has slid out of sight: it has grown, was pushed down, or something has
 * come up below the page. One that the user has scrolled away from by hand stays there.
 */
export function followField(before: FollowedPlace | null, now: FieldPlace): FollowedPlace {
  const isHidden = now.hidden > SMALLEST_SCROLL;
  const hasSlid = !before || (now.end > before.end && !isSame(now.end, before.end));
  // On the way to a field the page comes nearer to it.
  const rests = isSame(now.hidden, before?.hidden);
  const isLeft = isHidden && !hasSlid && !rests && now.hidden > before.hidden;
  const isFollowed = !isHidden || (!isLeft && (before?.isFollowed ?? true));
  // The page can come to rest too early, when the field was pushed down while it scrolled already.
  const isSentOn = isHidden && isFollowed && rests && !isSame(now.hidden, before?.sentOnAt);
  return {
    ...now,
    isFollowed,
    scrollBy: (isHidden && hasSlid && isFollowed) || isSentOn ? now.hidden : 0,
    sentOnAt: isSentOn ? now.hidden : (before?.sentOnAt ?? null),
  };
}
