import type { Session } from "../services/http/session";
import { createMakings } from "../services/makings";
import { keptItems } from "../services/server-data/changes";
import {
  type CreatorPack,
  type CreatorPackItem,
  getCreatorPack,
  listCreatorPacks,
} from "./analyses-client";
import { analysesKey } from "./use-analyses";

const beginnings = createMakings<CreatorPackItem, CreatorPack>();

/**
 * Begins an analysis, which is paid for. After a lost answer it is looked for among the newest before
 * another one is begun, also when the user tries again.
 *
 * @param source of which the list of analyses tells
 */
export async function analyzeOnce<What>(
  session: Session,
  source: string,
  what: What,
  begin: (what: What) => Promise<CreatorPack>,
  isIt: (analysis: CreatorPackItem) => boolean,
): Promise<CreatorPack> {
  const begun = await beginnings(session, source).once({
    what,
    before: () => keptItems(analysesKey(session)),
    look: async () => (await listCreatorPacks(session)).items,
    send: begin,
    isIt,
  });
  return "analysis" in begun ? begun : getCreatorPack(session, begun.id);
}
