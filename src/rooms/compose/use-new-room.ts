import { useEffect, useMemo } from "react";
import { useLibrary } from "../../curatorix/use-library";
import { serverNow } from "../../platform/server-clock";
import { useStore } from "../../platform/store";
import { ifTold } from "../../services/answer-or-look";
import { useDrafts } from "../../services/drafts";
import type { Find } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { eachOnce, newRoomAt } from "./new-room";
import { recentCollections } from "./recent-collections";

const NO_FINDS: Find[] = [];
const NO_SHELVES: ShelfSummary[] = [];

/** The form of a new room. With a tag, the server proposes what the user hasn't filled in. */
export function useNewRoom(session: Session, isOpen: boolean, tag = "") {
  const room = newRoomAt(session, tag.trim());
  const choice = useStore(room.choice);
  const name = useDrafts(() => room.form().name);
  const about = useDrafts(() => room.form().about);
  const { picked } = room.form();

  // Not again once the room is made: who finds the form filled in would make it twice.
  useEffect(() => {
    let isOpen = true;
    void room.propose(() => isOpen);
    return () => {
      isOpen = false;
    };
  }, [room]);

  // Only while it shows: each message in a room makes the library old.
  const library = useLibrary(session, { enabled: isOpen });
  const { items: newest = NO_FINDS, shelves = NO_SHELVES } = library.answer ?? {};
  const known = useMemo(() => eachOnce([...newest, ...choice.found]), [newest, choice.found]);
  const collections = useMemo(
    () => recentCollections(shelves, known, newest, serverNow()),
    [shelves, known, newest],
  );

  async function loadNewest(): Promise<readonly Find[]> {
    const page = await ifTold(library.load()).catch((failure) => {
      throw new Error(failureText(failure, "Could not load finds"));
    });
    return page?.items ?? [];
  }

  return {
    name,
    typeName: room.name.type,
    about,
    typeAbout: room.about.type,
    picked,
    /** The shelves to choose from at once. */
    collections,
    /** Those of them that are still being read. */
    reading: choice.reading,
    library,
    isCreating: choice.isCreating,
    /** Why the room couldn't be made. */
    failure: choice.error,
    /** Of the proposal, which nobody misses once the room has a name. */
    error: choice.error || (name ? "" : choice.notProposed),
    complain: room.complain,
    addFinds: room.add,
    /** Picks a whole shelf, whose other finds come as soon as they are read, or takes it away again. */
    toggleShelf(shelf: string): void {
      const collection = collections.find(({ category }) => category === shelf);
      if (!collection || choice.reading.includes(shelf)) return;
      const { finds, count } = collection;
      if (finds.length > 0 && finds.every(({ id }) => picked.includes(id))) {
        room.pick(picked.filter((id) => !finds.some((find) => find.id === id)));
        return;
      }
      room.add(finds);
      if (finds.length < count) void room.readShelf(shelf);
    },
    create: () => room.create(loadNewest),
    onMade: room.onMade,
    /** The user goes back, and begins with empty fields the next time. */
    leave: room.leave,
  };
}

export type NewRoom = ReturnType<typeof useNewRoom>;
