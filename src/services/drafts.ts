import { afterWord } from "../platform/keyboard";
import { createStore, useStore, useStoreText } from "../platform/store";
import { hasEnded, onSessionEnd } from "./http/ended-sessions";
import { keepForReturn } from "./waiting-texts";

/** By key. They last wherever the user goes meanwhile. */
export const drafts = createStore<Record<string, string | undefined>>({});

/** What has left its field to be sent, by the same keys, as far as it isn't known to be there. */
const onTheirWay = createStore<Record<string, string | undefined>>({});

/** A text on its way, by its account and whom or what it is for: a room, a reply, the note on a find. */
export function draftAt(...key: [deviceKey: string, ...key: string[]]) {
  const name = JSON.stringify(key);
  /** Nothing unless the user has typed; a field that was emptied has a draft too. */
  const typed = () => drafts.get()[name];
  const get = () => typed() ?? "";
  const type = (text: string) => {
    // What comes back after a late failure belongs to nobody once its user has left.
    if (!hasEnded({ deviceKey: key[0] })) drafts.change({ [name]: text });
  };
  const onWay = () => onTheirWay.get()[name];
  const setOnWay = (text?: string) => onTheirWay.change({ [name]: text });
  /** For what the user doesn't type themselves. */
  const rewrite = (change: () => void) => (get() ? afterWord(change) : change());
  return {
    typed,
    get,
    type,
    forget: () => drafts.change({ [name]: undefined }),
    /** For an edit that was saved: the saved text shows again, unless more was typed meanwhile. */
    saved: (text: string) => {
      if (typed() === text) drafts.change({ [name]: undefined });
    },
    isUnderWay: () => onWay() !== undefined,
    /** What is left to send of a text that is on its way. */
    left: () => (onWay() ?? "").trim(),
    /**
     * Sends what stands in the field, or another text. It leaves the field at once. Should that fail, it is
     * back there, before what was typed meanwhile; what never stood there comes only to an empty field. One
     * text is on its way at a time: the next one stays.
     */
    async send<Answer>(job: () => Promise<Answer>, text = get()): Promise<Answer | undefined> {
      if (onWay() !== undefined) return;
      const isTyped = text.trim() === get().trim();
      setOnWay(isTyped ? get() : text);
      if (isTyped) type("");
      try {
        const answer = await job();
        setOnWay();
        return answer;
      } catch (failure) {
        rewrite(() => {
          const back = onWay() ?? "";
          setOnWay();
          if (back.trim() && (isTyped || !get().trim())) type(withTextBack(back, get()));
        });
        throw failure;
      }
    },
    /** Takes away what is sent, also when that turns out later: it neither stays in the field nor comes back. */
    sent(text: string): void {
      const left = withoutSent(onWay() ?? "", text);
      if (left !== (onWay() ?? "")) setOnWay(left);
      else rewrite(() => type(withoutSent(get(), text)));
    },
  };
}

/** By what the drafts differ whose keys begin so, the oldest first. */
export const draftsWithin = (...key: Parameters<typeof draftAt>): string[] =>
  Object.keys(drafts.get())
    .filter((name) => name.startsWith(`${JSON.stringify(key).slice(0, -1)},`))
    .map((name) => JSON.parse(name).at(-1));

/** What couldn't be sent stands before what was typed since. */
const withTextBack = (back: string, typed: string): string =>
  back.trim() && typed.trim() ? `${back.trimEnd()}\n${typed}` : back || typed;

/** A text made of some drafts, drawn anew only when it changes. */
export const useDrafts = (read: () => string): string => useStoreText(drafts, read);

/** The draft of a field, with the text that stands there now. */
export function useDraft(...key: Parameters<typeof draftAt>) {
  const draft = draftAt(...key);
  const isSending = useStore({ subscribe: onTheirWay.subscribe, get: draft.isUnderWay });
  return { ...draft, text: useDrafts(draft.get), isSending };
}

/** What has left a field and isn't known to be there: its thread shows it as on its way. "" for nothing. */
export const useOnItsWay = (...key: Parameters<typeof draftAt>): string =>
  useStoreText(onTheirWay, draftAt(...key).left);

/** The draft of a field over a text that is saved already, which shows until the user types. */
export function useEdit(saved: string, ...key: Parameters<typeof draftAt>) {
  const draft = draftAt(...key);
  return { ...draft, text: useDrafts(() => draft.typed() ?? saved) };
}

/** The next person on this phone starts with empty fields. */
export function forgetDrafts(): void {
  drafts.set({});
  onTheirWay.set({});
}
keepForReturn(
  () => {
    const [typed, onWay] = [drafts.get(), onTheirWay.get()];
    const names = Object.keys({ ...typed, ...onWay });
    return names.map((name) => [name, withTextBack(onWay[name] ?? "", typed[name] ?? "")]);
  },
  (name, text) => {
    if (text.trim()) drafts.change({ [name]: withTextBack(text, drafts.get()[name] ?? "") });
  },
);
onSessionEnd(forgetDrafts);

/** What is left of a text once it turns out that a part of it, from the beginning of a line on, is sent. */
export function withoutSent(text: string, sent: string): string {
  const [line, words] = [text, sent.trim()].map(oneLine);
  for (const { index, 0: blanks } of words ? text.matchAll(/^[^\S\n]*/gm) : []) {
    const start = index + blanks.length;
    const end = start + words.length;
    if (line.startsWith(words, start) && !WORD_GOES_ON.test(text.slice(end - 1, end + 2))) {
      return text.slice(0, index) + text.slice(end).trimStart();
    }
  }
  return text;
}

/** As fields of one line show it, sign for sign. */
const oneLine = (text: string) => text.replace(/\s/g, " ");

/**
 * "Hi" that has become "Hike" isn't what was sent, and a thumb with a skin tone is another one. Some scripts
 * write words without blanks in between.
 */
const WORD_GOES_ON =
  /^(?:(?:(?![\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Thai}\p{Script=Lao}\p{Script=Khmer}\p{Script=Myanmar}])[\p{L}\p{M}\p{Nd}]){2}|.[\p{M}\p{Emoji_Modifier}\p{Join_Control}])/su;
