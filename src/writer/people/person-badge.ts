import type { ContactThread } from "../../services/writing/threads-client";
import { type RecentLook, recentLook } from "./recent-look";
import { threadName } from "./suggest-people";

export type PersonStatus = "online" | "away" | "new";

interface Badge {
  label: string;
  tint: keyof ReturnType<typeof badgeTints>;
  status: PersonStatus;
}

const DEEP_CHAT: Badge = { label: "Deep chat", tint: "purple", status: "online" };

/** What stands out about a person, and whether their persona waits to be set up. */
export function personBadgeChrome(thread: ContactThread, look: RecentLook = recentLook) {
  const { label, tint, status } = badgeOf(thread);
  return {
    badge: { label, ...badgeTints(look)[tint] },
    status,
    needsSetup: status === "new",
  };
}

function badgeOf(thread: ContactThread): Badge {
  const [tone, closeness, relationship] = [thread.tone, thread.closeness, thread.relationship].map(
    (text) => text?.trim().toLowerCase() ?? "",
  );

  const isKnown = tone || thread.goal?.trim();
  if (!isKnown || isPhoneLike(threadName(thread))) {
    return { label: "New", tint: "ink", status: "new" };
  }
  if (tone.includes("playful")) return { label: "Playful", tint: "mint", status: "online" };
  if (tone.includes("casual")) return { label: "Casual", tint: "cream", status: "away" };
  if (tone.includes("sincere")) return DEEP_CHAT;
  if (relationship === "match" || closeness === "warming up") {
    return { label: "Warming up", tint: "mint", status: "online" };
  }
  if (closeness === "new") return { label: "New chat", tint: "cream", status: "away" };
  if (closeness === "close") return DEEP_CHAT;
  return { label: tone || "Open", tint: "grey", status: "online" };
}

/** Somebody whom the phone's contacts don't know goes by their number. */
const isPhoneLike = (name: string) => /^(\+?\d[\d\s()-]{6,})?$/.test(name);

const badgeTints = (look: RecentLook) => ({
  ink: { bg: look.charcoal100, fg: look.charcoal700, border: look.charcoal200 },
  grey: { bg: look.charcoal100, fg: look.charcoal500, border: look.charcoal200 },
  mint: { bg: look.mint100, fg: look.mint500, border: "rgba(4, 120, 87, 0.25)" },
  cream: { bg: look.cream200, fg: look.charcoal500, border: look.cream300 },
  purple: { bg: look.purple50, fg: look.purple700, border: look.purple200 },
});

/** The colour of the dot that tells how present a person is. */
export function statusDotColor(status: PersonStatus, look: RecentLook): string {
  return { online: look.mint500, away: look.amber400, new: look.charcoal300 }[status];
}
