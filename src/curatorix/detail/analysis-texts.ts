import { fieldsOf } from "../../services/http/json-record";

/** A number is as good as its text, but none is as good as 0. */
const written = (value: unknown): string =>
  typeof value === "string" || typeof value === "number" ? String(value || "").trim() : "";

/** The first of the values that says something, trimmed; "" when none does. */
export const firstText = (...values: unknown[]): string => values.map(written).find(Boolean) ?? "";

/** The entries of a list as texts, without the empty ones. */
export const textsOf = (value: unknown): string[] =>
  (Array.isArray(value) ? value : []).map(written).filter(Boolean);

/** The first list that has anything in it. */
export const firstTexts = (...values: unknown[]): string[] =>
  values.map(textsOf).find(({ length }) => length > 0) ?? [];

export interface Caption {
  tone: string;
  text: string;
}

/** Captions to post with. One without a tone is named after its place. */
export const creatorCaptions = (creator: Record<string, unknown>): Caption[] =>
  (Array.isArray(creator.captions) ? creator.captions : []).flatMap((entry, place) => {
    const { tone, text } = fieldsOf(entry);
    return firstText(text)
      ? [{ tone: firstText(tone, `Caption ${place + 1}`), text: firstText(text) }]
      : [];
  });
