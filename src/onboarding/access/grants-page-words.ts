import type { GrantKind } from "../../services/grants/grants";

/** A page that asks for one grant alone says what is special about it. */
const OWN_WORDS: Partial<Record<GrantKind, { title: string; body: string }>> = {
  accessibility: {
    title: "KIRU ZOLT",
    body: "Optional. While this is off, messages in other apps are neither read nor sent. While it is on, a tap on Suggest sends the visible messages and the contact name to our server for reply suggestions.",
  },
  fullAccess: {
    title: "Full Access",
    body: "Required. Add the Kiru keyboard, turn on Allow Full Access, then tap the field below and switch to Kiru.",
  },
};

const ownWords = (kinds: readonly GrantKind[]) =>
  kinds.length === 1 ? OWN_WORDS[kinds[0]] : undefined;

/** The title of a page that asks for grants, when its step gives none. */
export function defaultGrantsTitle(kinds: readonly GrantKind[]): string {
  const isForKeyboard = kinds.includes("enableIme") || kinds.includes("defaultIme");
  return ownWords(kinds)?.title ?? (isForKeyboard ? "Keyboard Access" : "Permissions");
}

export const defaultGrantsBody = (kinds: readonly GrantKind[]): string =>
  ownWords(kinds)?.body ??
  "Turn on Kiru in your Android settings so suggestions can appear when you text.";
