import { type FindsPage, listFinds } from "../services/finds/finds-client";
import type { Session } from "../services/http/session";
import { changeAnswer } from "../services/server-data/changes";
import { markOld } from "../services/server-data/mark-old";
import { serverData } from "../services/server-data/server-data";
import { useAnswer, type When } from "../services/server-data/use-answer";
import { withShelfNamed } from "./library/named-shelf";

/** Shows at once what was done to a shelf, also where an answer still tells how it was before. */
export const showShelfNamed = ({ deviceKey }: Session, shelf: string, name: string): void =>
  changeAnswer<FindsPage | null>([deviceKey, "library"], (page) =>
    page?.shelves ? withShelfNamed(page, shelf, name) : page,
  );

/** For what a single shelf tells of them all. That one isn't asked for again. */
export function reloadLibrary({ deviceKey }: Session): void {
  const library = serverData.getQueryCache().find({ queryKey: [deviceKey, "library"] });
  if (library) markOld(library);
}

/**
 * The newest finds and the summaries of all shelves. They are known from one opening to the next,
 * and asked for again when something in the library has changed.
 */
export const useLibrary = (session: Session, when: When = {}) =>
  useAnswer({
    staleTime: Number.POSITIVE_INFINITY,
    ...when,
    queryKey: [session.deviceKey, "library"],
    ask: () => listFinds(session),
    failed: "Could not load finds",
  });
