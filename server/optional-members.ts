import { isRecord } from "./http";

/** What the app has defaults for, though the server has more to say. */
const LEFT_OUT = new Set(["total", "shelves"]);
const LEFT_OUT_OF_LISTED_FINDS = new Set(["note", "summary", "subtags", "entities", "kind"]);

/** The body of an answer, with no more than other servers tell. */
export function withoutOptional(body: unknown, isListed = false): unknown {
  if (typeof body === "string") return withoutZone(body);
  if (Array.isArray(body)) return body.map((entry) => withoutOptional(entry, true));
  if (!isRecord(body)) return body;
  const isListedFind = isListed && "source_app" in body;
  const members = Object.entries(body).filter(
    ([name, value]) =>
      (name === "items" || !isEmpty(value)) &&
      !LEFT_OUT.has(name) &&
      !(isListedFind && LEFT_OUT_OF_LISTED_FINDS.has(name)),
  );
  return Object.fromEntries(members.map(([name, value]) => [name, withoutOptional(value)]));
}

const isEmpty = (value: unknown): boolean =>
  value === null || value === "" || (Array.isArray(value) && value.length === 0);

/** Times are in UTC, with or without saying so. */
const withoutZone = (text: string): string => text.replace(/^(\d{4}-\d\d-\d\dT[\d:.]+)Z$/, "$1");
