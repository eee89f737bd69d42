import type { ContactThread } from "../../services/writing/threads-client";

/** The line under a person's name; bare while nothing is known of them. */
interface PersonaBits {
  primary: string;
  secondary: string;
  bare: boolean;
}

export function personaBits(thread: ContactThread): PersonaBits {
  const tone = thread.tone?.trim();
  const goal = thread.goal?.trim();
  if (tone || goal) return { primary: tone || "open", secondary: goal || "say hi", bare: false };

  const summary = thread.summary?.trim().split(/\r?\n/)[0]?.trim();
  if (summary) return { primary: summary, secondary: "", bare: false };
  return { primary: "No persona yet", secondary: "", bare: true };
}
