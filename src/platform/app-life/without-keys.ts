/** What opens something for whoever has it, and what the user looks for: both stand in addresses. */
const QUERY = /\?[^\s?=&]+=[^\s"'<>]*/g;
const INVITE = /(\/invites\/)[^\s/?"'<>]+/g;
const INVITE_TOKEN = /kiru-\d{14}-[\w-]+/gi;

const cut = (text: string) =>
  text.replace(QUERY, "").replace(INVITE, "$1…").replace(INVITE_TOKEN, "…");

/** A copy of the record without keys, invites and search words, however deep in it they stand. */
export function withoutKeys<Kept>(record: Kept): Kept {
  // What was written to the console may lead back to itself.
  const copies = new Map<object, object>();
  const copy = (value: unknown): unknown => {
    if (typeof value === "string") return cut(value);
    if (value instanceof Error) {
      const { name, message, stack } = value;
      return copy({ name, message, stack });
    }
    if (!isPlain(value)) return value;
    const known = copies.get(value);
    if (known) return known;
    const made = Array.isArray(value) ? [] : {};
    copies.set(value, made);
    for (const [key, part] of Object.entries(value)) Object.assign(made, { [key]: copy(part) });
    return made;
  };
  return copy(record) as Kept;
}

function isPlain(value: unknown): value is object {
  if (typeof value !== "object" || value === null) return false;
  return Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
}
