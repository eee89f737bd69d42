/** The members of a JSON value; one that is no record has none. */
export function fieldsOf(value: unknown): Record<string, unknown> {
  return typeof value === "object" && value !== null && !Array.isArray(value) ? { ...value } : {};
}

export const textOf = (value: unknown): string => (typeof value === "string" ? value : "");

/** What a server sent in place of JSON. */
export class PlainText {
  constructor(readonly detail: string) {}
}
