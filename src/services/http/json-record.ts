import { withoutTurns } from "../../words/without-turns";

/** The members of a JSON value; one that is no record has none. */
export function fieldsOf(value: unknown): Record<string, unknown> {
  return typeof value === "object" && value !== null && !Array.isArray(value) ? { ...value } : {};
}

export const textOf = (value: unknown): string => (typeof value === "string" ? value : "");

/** What a server sent in place of JSON. */
export class PlainText {
  constructor(readonly detail: string) {}
}

/** What a server sent, if it sent anything. Its texts stay within their place on screen. */
export function readJson(sent: string): unknown {
  if (sent === "") return undefined;
  try {
    return MAY_TURN.test(sent) ? JSON.parse(sent, withoutTurn) : JSON.parse(sent);
  } catch {
    return new PlainText(withoutTurns(sent));
  }
}

/** The marks themselves, or as many servers write them. */
const MAY_TURN = /[\u202a-\u202e\u2066-\u2069]|\\u20(2[a-e]|6[6-9])/i;

const withoutTurn = (_: string, value: unknown) =>
  typeof value === "string" ? withoutTurns(value) : value;
