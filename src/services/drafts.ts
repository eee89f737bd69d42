import { createStore, useStoreText } from "../platform/store";
import { hasEnded, onSessionEnd } from "./http/ended-sessions";
import { forgetEdits } from "./saved-texts/saved-texts";

/** By place. They last as long as the app runs, wherever the user goes meanwhile. */
const drafts = createStore<Record<string, string | undefined>>({});

/** A text on its way: an account's, and in its place there (a room, a reply, the note on a find). */
export function draftAt(...place: [deviceKey: string, ...place: string[]]) {
  const name = JSON.stringify(place);
  /** Nothing unless the user has typed; a field that was emptied has a draft too. */
  const typed = () => drafts.get()[name];
  const get = () => typed() ?? "";
  const type = (text: string) => {
    // What comes back after a late failure belongs to nobody once its user has left.
    if (!hasEnded({ deviceKey: place[0] })) drafts.change({ [name]: text });
  };
  return {
    typed,
    get,
    type,
    forget: () => drafts.change({ [name]: undefined }),
    /** For an edit that was saved: the saved text shows again, unless more was typed meanwhile. */
    saved: (text: string) => {
      if (typed() === text) drafts.change({ [name]: undefined });
    },
    /** Takes away what was sent; what was typed meanwhile stays. */
    sent: (text: string) => type(withoutSent(get(), text)),
  };
}

/** A text made of some drafts, drawn anew only when it changes. */
export const useDrafts = (read: () => string): string => useStoreText(drafts, read);

/** The draft of a field, with the text that stands there now. */
export function useDraft(...place: Parameters<typeof draftAt>) {
  const draft = draftAt(...place);
  return { ...draft, text: useDrafts(draft.get) };
}

/** The draft of a field over a text that is saved already, which shows until the user types. */
export function useEdit(saved: string, ...place: Parameters<typeof draftAt>) {
  const draft = draftAt(...place);
  return { ...draft, text: useDrafts(() => draft.typed() ?? saved) };
}

/** The next person on this phone starts with empty fields. */
export function forgetDrafts(): void {
  drafts.set({});
  forgetEdits();
}
onSessionEnd(forgetDrafts);

/** What is left of a field's text once a part of it is sent; a field that reads otherwise is kept. */
export function withoutSent(typed: string, sent: string): string {
  const [text, words] = [typed.trimStart(), sent.trim()];
  const rest = text.slice(words.length);
  const hasChanged = !text.startsWith(words) || (WORD_ENDS.test(words) && WORD_GOES_ON.test(rest));
  return hasChanged ? typed : rest.trimStart();
}

// "Hi" that has become "Hike" isn't what was sent. Other scripts write words without blanks in between.
const WORD_ENDS = /[\p{Lu}\p{Ll}\p{Nd}]$/u;
const WORD_GOES_ON = /^[\p{Lu}\p{Ll}\p{Nd}]/u;
