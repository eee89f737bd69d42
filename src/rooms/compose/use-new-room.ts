import { useMemo, useState } from "react";
import { useLibrary } from "../../curatorix/use-library";
import { useEdit } from "../../services/drafts";
import type { Find } from "../../services/finds/find";
import { listAllFinds, type ShelfSummary } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { createRoom, suggestRoom } from "../../services/rooms/rooms-client";
import { markRoomsChanged } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";
import { collectionSources } from "./collection-sources";
import { recentCollections } from "./recent-collections";

const NO_FINDS: Find[] = [];
const NO_SHELVES: ShelfSummary[] = [];

/**
 * The room that the user is about to make. It lasts while the rooms are open, on whatever page; its
 * texts also outlive what covers the rooms. With a tag, the server proposes what the user hasn't
 * filled in.
 */
export function useNewRoom(session: Session, tag = "") {
  const proposal = useProposal(session, tag.trim());
  const place = [session.deviceKey, "new room", tag.trim()] as const;
  const name = useEdit(proposal.name, ...place, "name");
  const about = useEdit(proposal.description, ...place, "about");
  // None before the user has chosen.
  const [chosen, setChosen] = useState<readonly string[] | null>(null);
  const picked = chosen ?? proposal.find_ids;
  const choose = (change: (ids: readonly string[]) => readonly string[]) =>
    setChosen((ids) => change(ids ?? picked));

  const library = useLibrary(session);
  const { items: newest = NO_FINDS, shelves = NO_SHELVES } = library.answer ?? {};
  const [added, setAdded] = useState(NO_FINDS);
  const known = useMemo(() => eachOnce([...newest, ...added]), [newest, added]);
  const collections = useMemo(
    () => recentCollections(shelves, known, Date.now()),
    [shelves, known],
  );

  /** Adds what was chosen in the library to what is picked already. */
  function addFinds(finds: readonly Find[]): void {
    // Also of the newest ones: others may take their place there before the room is made.
    setAdded((now) => eachOnce([...now, ...finds]));
    choose((ids) => [...new Set([...ids, ...finds.map(({ id }) => id)])]);
  }

  return {
    name: name.text,
    typeName: name.type,
    about: about.text,
    typeAbout: about.type,
    picked,
    /** The shelves to choose from at once. */
    collections,
    library,
    /** Of the proposal, which nobody misses once the room has a name. */
    error: name.text ? "" : proposal.error,
    addFinds,
    /** Picks what is known of a shelf, or takes it away again; first asks for a shelf not known yet. */
    async toggleShelf(shelf: string): Promise<void> {
      const finds = known.filter(({ category }) => category === shelf);
      if (finds.length > 0 && finds.every(({ id }) => picked.includes(id))) {
        return choose((ids) => ids.filter((id) => !finds.some((find) => find.id === id)));
      }
      // From now on the user chooses: a proposal that comes during the load is too late.
      choose((ids) => ids);
      addFinds(finds.length > 0 ? finds : await listAllFinds(session, { category: shelf }));
    },
    /** Begins with empty fields. */
    clear() {
      name.forget();
      about.forget();
      setChosen(null);
      proposal.drop();
    },
    /** Gives the id of the new room. */
    async create(): Promise<string> {
      const room = { name: name.text.trim(), description: about.text.trim() };
      const collections = collectionSources(known, picked);
      const { id } = await createRoom(session, { ...room, collections });
      // Also when the form has gone meanwhile: who finds it filled in would make the room twice.
      name.saved(name.text);
      about.saved(about.text);
      setChosen((ids) => (ids === chosen ? null : ids));
      markRoomsChanged(session.deviceKey);
      return id;
    },
  };
}

export type NewRoom = ReturnType<typeof useNewRoom>;

const NOTHING = { name: "", description: "", find_ids: [] };

function useProposal(session: Session, tag: string) {
  const [droppedTag, setDroppedTag] = useState("");
  const { answer, error } = useAnswer({
    queryKey: [session.deviceKey, "proposed room", tag],
    enabled: tag !== "",
    ask: () => suggestRoom(session, tag),
    failed: "Could not name the room",
  });
  const drop = () => setDroppedTag(tag);
  if (droppedTag === tag) return { ...NOTHING, error: "", drop };
  return { ...(answer ?? NOTHING), error, drop };
}

/** Of several records of a find the first. */
function eachOnce(finds: readonly Find[]): Find[] {
  const ids = new Set<string>();
  return finds.filter(({ id }) => !ids.has(id) && ids.add(id));
}
