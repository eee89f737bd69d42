/**
 * Moves a scroll view to what has just been laid out. The phone tells of a layout before its views have changed, and
 * in each frame they hear commands first: told at once, they would stop where they ended before.
 */
export const onceDrawn = (scroll: () => void): void => void requestAnimationFrame(scroll);
