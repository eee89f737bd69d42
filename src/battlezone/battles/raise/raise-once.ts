import { ApiError } from "../../../services/http/api-error";
import type { Session } from "../../../services/http/session";
import { type Battle, loadBattle, raise } from "../../core/clients/battles-client";

/** Whether the server has said no, rather than nothing or something that can't be read. */
const isRefusal = (failure: unknown) =>
  failure instanceof ApiError && failure.status >= 400 && failure.status < 500;

/**
 * Raises volts on a fighter. They may have been taken although no answer came: then the battle tells,
 * so that nobody raises them twice.
 */
export async function raiseOnce(
  session: Session,
  before: Battle,
  fighterId: string,
  volts: number,
): Promise<Battle> {
  try {
    return await raise(session, before.id, fighterId, volts);
  } catch (failure) {
    if (isRefusal(failure)) throw failure;
    const battle = await loadBattle(session, before.id).catch(() => before);
    if (battle.fight.you_raised >= before.fight.you_raised + volts) return battle;
    throw failure;
  }
}
