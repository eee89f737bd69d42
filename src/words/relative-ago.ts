const MINUTE = 60_000;

/** How long ago something was, as lists show it. */
export function relativeAgo(at: string | null | undefined, now: Date): string {
  const minutes = Math.floor((now.getTime() - Date.parse(at ?? "")) / MINUTE);
  // Also what has no time, or one in the future.
  if (!(minutes >= 1)) return "Just now";
  if (minutes < 60) return `${minutes} min ago`;
  const hours = Math.floor(minutes / 60);
  return hours < 24 ? `${hours}h ago` : `${Math.floor(hours / 24)}d ago`;
}
