/** What an upload says of itself: tens, and 100 only when it is as good as done. */
export function uploadPercent(progress: number): number {
  return progress >= 0.995 ? 100 : Math.min(90, Math.round(progress * 10) * 10);
}
