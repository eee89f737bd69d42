import type { ContactThread } from "../../services/writing/threads-client";

type PersonAction = "Suggest" | "Open chat" | "Open hub";

/** What a person's row offers; the first two people are offered something else than the rest. */
export function personActionFor(index: number, tone: string): PersonAction {
  const mood = tone.toLowerCase();
  if (mood.includes("playful") || index === 0) return "Suggest";
  return mood.includes("casual") || index === 1 ? "Open chat" : "Open hub";
}

export function personStatusFor(tone: string): "online" | "away" | "none" {
  const mood = tone.toLowerCase();
  if (mood.includes("sincere")) return "none";
  return mood.includes("casual") && !mood.includes("playful") ? "away" : "online";
}

/** The line under a person's name; empty when nothing is known. */
export const personLine = (
  { tone, goal, last_active_at }: Pick<ContactThread, "tone" | "goal" | "last_active_at">,
  now: Date,
): string =>
  [tone.trim(), goal.trim(), lastTexted(last_active_at, now)].filter(Boolean).join(" • ");

const MINUTE = 60_000;

function lastTexted(at: string | null, now: Date): string {
  // The server's clock is known to a second: who has just written can seem to do so in a moment.
  const minutes = Math.trunc((now.getTime() - Date.parse(at ?? "")) / MINUTE);
  // Also what has no time, or one in the future.
  if (!(minutes >= 0)) return "";
  if (minutes < 1) return "just now";
  if (minutes < 60) return `last texted ${minutes}m ago`;
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return `last texted ${hours}h ago`;
  const days = Math.floor(hours / 24);
  return days === 1 ? "yesterday" : `${days}d ago`;
}
