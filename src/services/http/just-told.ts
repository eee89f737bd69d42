/**
 * Many servers answer reads from a copy of their records, which can be some seconds behind: what was made,
 * joined or accepted just now is unknown there, or still closed to the user.
 */
import { steadyNow } from "../../platform/steady-clock";
import { wait } from "../../platform/wait";
import { fieldsOf } from "./json-record";
import type { Path } from "./path";

export const LONGEST_LAG_MS = 5000;

/** Settles once reads tell of all that has been done by now. */
export const untilReadsKnow = (): Promise<void> => wait(LONGEST_LAG_MS);

/** As long as what is told can't be taken for the truth: what was just made can't have gone unseen. */
export const LONGEST_PAST_MS = 3 * LONGEST_LAG_MS;

/** What lies behind these is closed to the user from then on, unless the answer tells of it. */
const WAYS_OUT = /\/(leave|reject|decline)\b/;
const WAYS_IN = /\/(join|accept)\b/;

interface Told {
  at: number;
  /** The addresses at which it has been read since it was made or joined. */
  foundAt?: Set<string | null>;
}

/** When the server has last told an account of a record, but for the answers to reads. */
const told = new Map<string, Told>();
const nameOf = (deviceKey: string, id: string) => `${deviceKey} ${id}`;

/** Takes what the server has told of by other ways than an answer, as by a push. */
export function hearOf(deviceKey: string, ids: readonly string[], areNew = false): void {
  const at = steadyNow();
  for (const [name, one] of told) if (at - one.at > LONGEST_PAST_MS) told.delete(name);
  for (const id of ids) {
    const name = nameOf(deviceKey, id);
    told.set(name, { at, foundAt: areNew ? new Set() : told.get(name)?.foundAt });
  }
}

/** Takes what a call that writes was answered. */
export function hearTold(
  deviceKey: string,
  method: string,
  { address, ids }: Path,
  answer: unknown,
): void {
  const known = idsIn(answer);
  const made = known.filter((id) => !ids.includes(id));
  hearOf(deviceKey, made, method === "POST");
  const own = ids.at(-1) ?? "";
  const isOut = WAYS_OUT.test(address ?? "") && !known.includes(own);
  if (isOut || method === "DELETE") told.delete(nameOf(deviceKey, own));
  else hearOf(deviceKey, ids, WAYS_IN.test(address ?? ""));
}

/** Takes that a read was answered. */
export function hearFound(deviceKey: string, { address, ids }: Path): void {
  for (const id of ids) told.get(nameOf(deviceKey, id))?.foundAt?.add(address);
}

/** Whether an address names something that can't be out of the user's reach so soon. */
export const isJustTold = (deviceKey: string, { address, ids }: Path): boolean =>
  ids.some((id) => {
    const { at, foundAt } = told.get(nameOf(deviceKey, id)) ?? {};
    if (at === undefined) return false;
    const isFound = foundAt?.has(address) ?? true;
    return steadyNow() - at < (isFound ? LONGEST_LAG_MS : LONGEST_PAST_MS);
  });

/** Whether the server has told of a record again since it had gone. */
export const isToldSince = (deviceKey: string, id: string, goneAt: number): boolean =>
  (told.get(nameOf(deviceKey, id))?.at ?? goneAt) > goneAt;

/** The ids of all records in an answer, however deep they stand. */
function idsIn(answer: unknown): string[] {
  if (Array.isArray(answer)) return answer.flatMap(idsIn);
  const fields = fieldsOf(answer);
  const { id } = fields;
  const own = typeof id === "string" || typeof id === "number" ? [String(id)] : [];
  return [...own, ...Object.values(fields).flatMap(idsIn)];
}
