/**
 * Many servers answer reads from a copy of their records, which can be some seconds behind: what was made,
 * joined or accepted just now is unknown there, or still closed to the user.
 */
import { fieldsOf } from "./json-record";
import type { Path } from "./path";

export const LONGEST_LAG_MS = 5000;

/** What lies behind these is closed to the user from then on. */
const WAYS_OUT = /\/(leave|reject|decline|cancel)\b/;

/** When the server has last told an account of a record, but for the answers to reads. */
const toldAt = new Map<string, number>();
const nameOf = (deviceKey: string, id: string) => `${deviceKey} ${id}`;

/** Takes what the server has told of by other ways than an answer, as by a push. */
export function hearOf(deviceKey: string, ids: readonly string[]): void {
  const now = Date.now();
  for (const [name, at] of toldAt) if (now - at > LONGEST_LAG_MS) toldAt.delete(name);
  for (const id of ids) toldAt.set(nameOf(deviceKey, id), now);
}

/** Takes what a call that writes was answered. */
export function hearTold(
  deviceKey: string,
  method: string,
  { address, ids }: Path,
  answer: unknown,
): void {
  const isOut = method === "DELETE" || WAYS_OUT.test(address ?? "");
  hearOf(deviceKey, [...idsIn(answer), ...(isOut ? [] : ids)]);
  const left = isOut && ids.at(-1);
  if (left) toldAt.delete(nameOf(deviceKey, left));
}

/** Whether an address names something that can't be out of the user's reach so soon. */
export const isJustTold = (deviceKey: string, { ids }: Path): boolean =>
  ids.some((id) => {
    const age = Date.now() - (toldAt.get(nameOf(deviceKey, id)) ?? Number.NEGATIVE_INFINITY);
    return age < LONGEST_LAG_MS;
  });

/** The ids of all records in an answer, however deep they stand. */
function idsIn(answer: unknown): string[] {
  if (Array.isArray(answer)) return answer.flatMap(idsIn);
  const fields = fieldsOf(answer);
  const { id } = fields;
  const own = typeof id === "string" || typeof id === "number" ? [String(id)] : [];
  return [...own, ...Object.values(fields).flatMap(idsIn)];
}
