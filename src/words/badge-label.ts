/** What a badge says of so many new things; nothing for none. */
export function badgeLabel(count: number): string {
  if (count < 1) return "";
  return count > 99 ? "99+" : String(count);
}

/** How many of a room's messages are new, whatever the server says. */
export const newMessageCount = (count: unknown): number =>
  typeof count === "number" && Number.isFinite(count) && count >= 1 ? Math.floor(count) : 0;
