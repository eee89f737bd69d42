const MINUTE = 60_000;

/** How long ago a notice came; it is new for most of its first minute. */
export function noticeAge(at: string, now: Date): string {
  const elapsed = now.getTime() - Date.parse(at);
  // Also what has no time, or one in the future.
  if (!(elapsed >= 45_000)) return "now";
  const minutes = Math.max(1, Math.floor(elapsed / MINUTE));
  if (minutes < 60) return `${minutes}m ago`;
  const hours = Math.floor(minutes / 60);
  return hours < 24 ? `${hours}h ago` : `${Math.floor(hours / 24)}d ago`;
}
