/**
 * Reads what the server sent, field by field: a field that is missing or damaged gets its default,
 * while a record without its id, or a list that is none, can't be read at all.
 */

import { fieldsOf, textOf } from "./json-record";

/** Throws for what can't be read. */
export type Reader<Value> = (sent: unknown) => Value;

type Fields = Record<string, Reader<unknown>>;

type SpareNames<F extends Fields> = {
  [Name in keyof F]: undefined extends ReturnType<F[Name]> ? Name : never;
}[keyof F];

/** What can be left out may be missing. */
type Read<F extends Fields> = { [Name in Exclude<keyof F, SpareNames<F>>]: ReturnType<F[Name]> } & {
  [Name in SpareNames<F>]?: ReturnType<F[Name]>;
};

/** The reader of a record with these fields; `ReturnType` of it is the record's type. */
export const recordReader =
  <F extends Fields>(fields: F): Reader<{ [Name in keyof Read<F>]: Read<F>[Name] }> =>
  (sent) => {
    const members = anyRecord(sent);
    const read = Object.entries(fields).map(([name, readField]) => [
      name,
      readField(members[name]),
    ]);
    return Object.fromEntries(read);
  };

/** The members of a record; words in its place are none. */
export const anyRecord: Reader<Record<string, unknown>> = (sent) => {
  const members = fieldsOf(sent);
  const isRecord = typeof sent === "object" && sent !== null && !Array.isArray(sent);
  if (!isRecord || Object.keys(members).join() === "detail") throw new Error("No record");
  return members;
};

/** A record without a single field tells nothing, not even that what was asked for is done. */
export const filled =
  <Value>(read: Reader<Value>): Reader<Value> =>
  (sent) => {
    if (Object.keys(anyRecord(sent)).length === 0) throw new Error("Nothing told");
    return read(sent);
  };

/** What a record can't do without. Some servers count their records. */
export const id: Reader<string> = (sent) => {
  if (!sent || (typeof sent !== "string" && typeof sent !== "number")) throw new Error("No id");
  return String(sent);
};

export const text: Reader<string> = textOf;

/** A text that may come as a number; the usual one in place of none. */
export const written =
  (usual = ""): Reader<string> =>
  (sent) =>
    sent && typeof sent !== "object" ? String(sent) : usual;

/** A time that is written without a zone is the server's, in UTC: the phone would take it for its own. */
export const moment: Reader<string> = (sent) =>
  written()(sent).replace(/^(\d{4}-\d\d-\d\d)[T ](\d\d:\d\d[\d:.]*)$/, "$1T$2Z");

/** For a text whose absence means something. */
export const textOrNull: Reader<string | null> = (sent) => (typeof sent === "string" ? sent : null);

/** Never below zero. */
export const count: Reader<number> = (sent) => (typeof sent === "number" && sent > 0 ? sent : 0);

/** Off unless the server says that it is on. */
export const flag: Reader<boolean> = (sent) => sent === true;

/** One of the known words, else the first. */
export const oneOf =
  <Word extends string>(...words: [Word, ...Word[]]): Reader<Word> =>
  (sent) =>
    words.find((word) => word === sent) ?? words[0];

/** Left out where it is missing or can't be read. */
export const optional =
  <Value>(read: Reader<Value>): Reader<Value | undefined> =>
  (sent) => {
    try {
      return sent === undefined || sent === null ? undefined : read(sent);
    } catch {
      return undefined;
    }
  };

/** Without the entries that can't be read; empty when there is no list. */
export const listOf =
  <Item>(read: Reader<Item>): Reader<Item[]> =>
  (sent) =>
    (Array.isArray(sent) ? sent : []).flatMap((entry) => {
      try {
        return [read(entry)];
      } catch {
        return [];
      }
    });

/**
 * A list without which a record tells nothing. Many servers write an empty one as null, or leave it
 * out: then the record must hold something else that belongs to it.
 */
export function listIn(
  sent: Record<string, unknown>,
  name: string,
  others: readonly string[],
): unknown[] {
  const list = sent[name];
  if (Array.isArray(list)) return list;
  const isLeftOut = list === undefined && others.some((other) => other in sent);
  if (list !== null && !isLeftOut) throw new Error("No list");
  return [];
}

const BESIDE_ITEMS = ["next_cursor", "total", "shelves"];

/** An answer that is a list. Some come bare, some as the items of a page. */
export const listAnswer =
  <Item>(read: Reader<Item>): Reader<Item[]> =>
  (sent) =>
    listOf(read)(Array.isArray(sent) ? sent : listIn(anyRecord(sent), "items", BESIDE_ITEMS));

/** An answer that comes bare, and as null when there is nothing in it. */
export const bareList =
  <Item>(read: Reader<Item>): Reader<Item[]> =>
  (sent) =>
    sent === null ? [] : listAnswer(read)(sent);

/** One page of a list. The next one is asked for with the cursor; null on the last page. */
export interface PagedList<Item> {
  items: Item[];
  next_cursor: string | null;
  total: number;
}

export const pageOf =
  <Item>(read: Reader<Item>): Reader<PagedList<Item>> =>
  (sent) => {
    const page = anyRecord(sent);
    const items = listAnswer(read)(page);
    return {
      items,
      next_cursor: textOrNull(page.next_cursor) || null,
      total: typeof page.total === "number" ? count(page.total) : items.length,
    };
  };

/** For an answer that says no more than that it worked. */
export const nothing: Reader<void> = () => {};
