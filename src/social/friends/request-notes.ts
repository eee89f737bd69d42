import { draftAt } from "../../services/drafts";

/** The note that goes along with the next friend request. */
export const nextNote = (deviceKey: string) => draftAt(deviceKey, "friend request");

/**
 * The note for one person: what was written for them, or sent to them in vain. Without one they get the next
 * note, which is theirs alone from then on.
 */
export function noteFor(deviceKey: string, userId: string) {
  const next = nextNote(deviceKey);
  const own = draftAt(deviceKey, "friend request", userId);
  return {
    ...own,
    get: () => own.typed() ?? next.get(),
    type(text: string): void {
      if (own.typed() === undefined) next.forget();
      own.type(text);
    },
  };
}
