/** A part of a request's address. Made by the functions below, so that no id can lead elsewhere. */
export interface Path {
  /** Null when it holds an id that nobody has: then nothing is asked. */
  readonly address: string | null;
  /** What it names, from the outside in: a room, then a collection of it. */
  readonly ids: readonly string[];
}

/**
 * The path of a request: path`/api/v1/threads/${threadId}`. Texts in it are ids, which also come
 * from links and pushes: one like "../me" would lead the request to another place of the server.
 * Other paths and queries go in as they are.
 */
export function path(texts: TemplateStringsArray, ...values: (string | Path)[]): Path {
  const parts = values.map((value) => (typeof value === "string" ? idPart(value) : value.address));
  const ids = values.flatMap((value) => (typeof value === "string" ? [value] : value.ids));
  if (parts.includes(null)) return { address: null, ids };
  return { address: texts.map((text, i) => text + (parts[i] ?? "")).join(""), ids };
}

/** HTTP clients resolve these two even when they are encoded. */
const isDots = (id: string) => id === "." || id === "..";

const idPart = (id: string): string | null =>
  isDots(id)
    ? null
    : id.replace(/[/\\?#%\s\p{Cc}]/gu, (character) => encodeURIComponent(character));

/** A text that the server takes fully encoded. */
export const encoded = (text: string): Path => ({
  address: isDots(text) ? null : uriComponent(text),
  ids: [text],
});

/** Half an emoji, as a cut text ends with, has no encoding. */
const uriComponent = (text: string) => encodeURIComponent(text.replace(/\p{Cs}/gu, "\ufffd"));

/** A text as a form sends it. The phone's own URLSearchParams leaves out some marks. */
export const formEncoded = (text: string) => ({
  ids: [],
  address: uriComponent(text)
    .replace(/[!'()~]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`)
    .replace(/%20/g, "+"),
});

/** The query of an address with its "?"; pairs without a value are left out, nothing without any. */
export function query(pairs: Record<string, string | null | undefined>): Path {
  const given = Object.entries(pairs).flatMap(([name, value]) =>
    value ? [`${name}=${formEncoded(value).address}`] : [],
  );
  return { address: given.length > 0 ? `?${given.join("&")}` : "", ids: [] };
}
