import { createDeeds } from "../services/deeds";
import type { Session } from "../services/http/session";
import {
  type CreatorPack,
  type CreatorPackItem,
  getCreatorPack,
  listCreatorPacks,
} from "./analyses-client";

const beginnings = createDeeds<readonly CreatorPackItem[], CreatorPack | CreatorPackItem>();

/** Those of which the app has heard: none of them is the one whose answer was lost. */
const heardOf = new Set<string>();

/**
 * Begins an analysis, which is paid for. After a lost answer it is looked for among the newest before
 * another one is begun, also when the user tries again.
 *
 * @param what tells it from others that were begun before
 */
export async function analyzeOnce(
  session: Session,
  what: readonly string[],
  begin: () => Promise<CreatorPack>,
  isIt: (analysis: CreatorPackItem) => boolean,
): Promise<CreatorPack> {
  const begun = await beginnings(session.deviceKey, ...what).once({
    look: async () => (await listCreatorPacks(session)).items,
    send: begin,
    find(now, before) {
      const isNew = ({ id }: CreatorPackItem) =>
        !heardOf.has(id) && !before.some((old) => old.id === id);
      return now.find((analysis) => isNew(analysis) && isIt(analysis)) ?? null;
    },
    onDone: ({ id }) => void heardOf.add(id),
  });
  return "analysis" in begun ? begun : getCreatorPack(session, begun.id);
}
