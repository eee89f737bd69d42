import type { ServerKey } from "../services/server-data/changes";
import { serverData } from "../services/server-data/server-data";

/**
 * What an account works with on several pages, or goes on with after it has left them: made when it is
 * first asked for, and forgotten at the sign-out with all that the server has told.
 */
export function keptFor<Kept extends object>(key: ServerKey, make: () => Kept): Kept {
  const kept = serverData.getQueryData<Kept>(key);
  if (kept) return kept;
  const made = make();
  serverData.setQueryData(key, made);
  return made;
}
