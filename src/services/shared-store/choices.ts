/**
 * What the user chooses lives twice: in the store, for the keyboard, and on the server, for their
 * other devices. On both sides the last choice of a key wins.
 */
import { setSharedItem } from "../../platform/keyboard-side/shared-storage";
import type { Session } from "../http/session";
import { createQueue } from "../queue";
import type { SharedKey } from "./shared-keys";

type Tell = () => Promise<unknown>;

/** The choices of one key. */
interface Line {
  inTurn: ReturnType<typeof createQueue>;
  /** Speaks for those before it too, which then needn't be sent any more. */
  last?: Tell;
  /** How many aren't stored yet, or not told. */
  underWay: number;
  endedAt: number;
}

const lines = new Map<string, Line>();

/** Counts what happens to the choices: the time doesn't tell apart what happens at once. */
let moment = 0;

function lineOf(key: SharedKey): Line {
  const line = lines.get(key) ?? { inTurn: createQueue(), underWay: 0, endedAt: 0 };
  lines.set(key, line);
  return line;
}

async function during<T>(line: Line, job: () => Promise<T>): Promise<T> {
  line.underWay += 1;
  try {
    return await job();
  } finally {
    line.underWay -= 1;
    line.endedAt = ++moment;
  }
}

/**
 * Stores a choice at once, and has the server told. Fails when it can't be stored; `told` only ever
 * ends: the keyboard has the choice whether or not the server answers.
 */
export const keepChoice = (key: SharedKey, text: string, tell: Tell) =>
  during(lineOf(key), async () => {
    await setSharedItem(key, text);
    return { told: tellInTurn(key, tell) };
  });

/** Tells the server of what is stored already, after every earlier choice of the same key. */
export async function tellInTurn(key: SharedKey, tell: Tell): Promise<void> {
  const line = lineOf(key);
  line.last = tell;
  const turn = async () => {
    if (line.last === tell) await tell();
  };
  await during(line, () => line.inTurn(turn)).catch(() => {});
}

/**
 * Ends when all that the server is to be told for the session was told or has failed. To be awaited
 * before its key is revoked.
 */
export async function settleChoices(_session: Session): Promise<void> {
  await Promise.all([...lines.values()].map(({ inTurn }) => inTurn(async () => {})));
}

/**
 * To be called before the server is asked for what it knows. The answer tells of which keys the
 * server's value is older than the user's.
 */
export function watchChoices(): (key: string) => boolean {
  const asked = ++moment;
  return (key) => {
    const line = lines.get(key);
    return line !== undefined && (line.underWay > 0 || line.endedAt > asked);
  };
}
