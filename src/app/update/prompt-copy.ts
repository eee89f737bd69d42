/*
 * Turns an update status into the prompt's words, with progress put into the title as it stands.
 */
import type { UpdateStatus } from "../../services/updates/update-status";

/** What the prompt says. */
export function promptCopy(status: UpdateStatus): { title: string; lede: string } {
  if (status.kind === "downloading") {
    return {
      title: `Downloading ${status.progress}%`,
      lede: "Keep the app open until install starts.",
    };
  }
  // An empty text counts as no news, so the general sentence takes its place.
  const whatsNew = status.kind === "available" ? status.whatsNew : "";
  return {
    title: "A new build is ready",
    lede: whatsNew || "Update now so you have the latest KIRU Zolt.",
  };
}
