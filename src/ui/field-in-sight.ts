/** How the field that the user types in stands to the keyboard. */
export interface FieldPlace {
  /** Its lower edge in the page's content. */
  end: number;
  /** How far that lies too low to be seen well; below zero above the keyboard. */
  hidden: number;
}

interface FollowedPlace extends FieldPlace {
  /** False once the user has scrolled away from the field. */
  isFollowed: boolean;
  /** How far the page is to scroll on. */
  scrollBy: number;
}

const SMALLEST_SCROLL = 8;

/**
 * Brings a field back that has slid under the keyboard, because it has grown or was pushed down.
 * One that the user has scrolled away from by hand stays there.
 */
export function followField(before: FollowedPlace | null, now: FieldPlace): FollowedPlace {
  const isHidden = now.hidden > SMALLEST_SCROLL;
  // Measured twice, the same place can differ by a fraction.
  const hasSlid = !before || now.end - before.end > 0.5;
  // On the way to a field the page comes nearer to it.
  const isLeft = isHidden && !hasSlid && now.hidden > before.hidden;
  const isFollowed = !isHidden || (!isLeft && (before?.isFollowed ?? true));
  return { ...now, isFollowed, scrollBy: isHidden && hasSlid && isFollowed ? now.hidden : 0 };
}
