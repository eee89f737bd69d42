import { createListeners, createStore } from "../../platform/store";
import { ifTold } from "../../services/answer-or-look";
import { createDeeds } from "../../services/deeds";
import { whenDoneAfterAll } from "../../services/doubts";
import { draftAt } from "../../services/drafts";
import type { Find } from "../../services/finds/find";
import { listAllFinds } from "../../services/finds/finds-client";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";
import type { RoomListItem } from "../../services/rooms/room-records";
import { ownsRoom } from "../../services/rooms/room-roles";
import { createRoom, searchRooms, suggestRoom } from "../../services/rooms/rooms-client";
import { untilReached } from "../../services/server-data/until-reached";
import { collectionSources } from "./collection-sources";

/** What the server proposes for a tag fills in what the user hasn't. */
const NOTHING_PROPOSED = { name: "", description: "", find_ids: [] as readonly string[] };

/** What the user has chosen for a new room. What they have typed are drafts. */
interface Choice {
  proposal: typeof NOTHING_PROPOSED;
  /** Why there is none so far. */
  notProposed: string;
  /** Ids of finds; null before the user has chosen. */
  picked: readonly string[] | null;
  /** Finds that were chosen, or read with their shelf: they may not be among the newest of the library. */
  found: readonly Find[];
  /** Shelves that are still being read. */
  reading: readonly string[];
  isCreating: boolean;
  /** Of the last try to make the room. */
  error: string;
}

const NOTHING: Choice = {
  proposal: NOTHING_PROPOSED,
  notProposed: "",
  picked: null,
  found: [],
  reading: [],
  isCreating: false,
  error: "",
};

/** The room that an account is about to make: it lasts until it is made or given up, wherever the user goes. */
export const newRoomAt = keptByAccount(createNewRoom);

const deeds = createDeeds<readonly RoomListItem[], Pick<RoomListItem, "id">>();

function createNewRoom(session: Session, tag: string) {
  const choice = createStore(NOTHING);
  const made = createListeners<string>();
  const name = draftAt(session.deviceKey, "new room", tag, "name");
  const about = draftAt(session.deviceKey, "new room", tag, "about");
  let readings = new Map<string, Promise<void>>();

  function begin(): void {
    readings = new Map();
    choice.set(NOTHING);
  }

  /** What the form reads: what the user hasn't filled in is as proposed. */
  function form() {
    const { proposal, picked } = choice.get();
    return {
      name: name.typed() ?? proposal.name,
      about: about.typed() ?? proposal.description,
      picked: picked ?? proposal.find_ids,
    };
  }

  /** Adds finds to those that are picked already. From now on the user chooses: a later proposal is too late. */
  function add(finds: readonly Find[]): void {
    choice.change({
      found: eachOnce([...choice.get().found, ...finds]),
      picked: [...new Set([...form().picked, ...finds.map(({ id }) => id)])],
    });
  }

  return {
    choice,
    name,
    about,
    form,
    /** Hears the id of a room once it is made; the answer ends it. */
    onMade: made.subscribe,
    add,
    pick: (picked: readonly string[]) => choice.change({ picked }),
    complain: (error: string) => choice.change({ error }),

    /** Has the server propose a room for the tag: once, as it would make up another one the next time. */
    async propose(isWanted: () => boolean): Promise<void> {
      const mine = readings;
      const isMissing = () =>
        mine === readings && choice.get().proposal === NOTHING_PROPOSED && tag !== "";
      const tell = (failure: unknown) =>
        isMissing() &&
        choice.change({ notProposed: failureText(failure, "Could not name the room") });
      if (!isMissing()) return;
      try {
        const proposal = await untilReached(
          () => suggestRoom(session, tag),
          () => isWanted() && isMissing(),
          tell,
        );
        if (proposal && isMissing()) choice.change({ proposal, notProposed: "" });
      } catch (failure) {
        tell(failure);
      }
    },

    /** Adds a whole shelf as soon as it is read. One that can't be read stays as it was, without a word. */
    async readShelf(shelf: string): Promise<void> {
      const mine = readings;
      if (mine.has(shelf)) return;
      const show = () => mine === readings && choice.change({ reading: [...mine.keys()] });
      const reading = listAllFinds(session, { category: shelf }).then((finds) => {
        if (mine === readings) add(finds);
      });
      mine.set(shelf, reading);
      show();
      await reading.catch(() => {});
      mine.delete(shelf);
      show();
    },

    /** Gives the room up. One that is being made isn't: should that fail, its form is still there. */
    leave(): void {
      if (choice.get().isCreating) return;
      name.forget();
      about.forget();
      begin();
    },

    /**
     * Makes the room, once: with the name, the description and the finds that the form shows. `loadNewest`
     * gives the newest of the library, which tell what shelves the finds are from.
     */
    async create(loadNewest: () => Promise<readonly Find[]>): Promise<void> {
      if (choice.get().isCreating) return;
      choice.change({ isCreating: true, error: "" });
      const typed = [name, about].map((draft) => ({ draft, text: draft.typed() }));
      const shown = form();
      const room = { name: shown.name.trim(), description: shown.about.trim() };
      try {
        await Promise.all(readings.values());
        const chosen = form().picked;
        const newest = chosen.length > 0 ? await loadNewest() : [];
        const known = eachOnce([...newest, ...choice.get().found]);
        const { id } = await deeds(session, tag).once({
          what: { ...room, collections: collectionSources(known, chosen) },
          look: () => ownRoomsNamed(session, room.name),
          async send(plan, before) {
            // Nobody wants it twice.
            await ifTold(before);
            return createRoom(session, plan);
          },
          find: (now, before) => now.find(({ id }) => !before.some((old) => old.id === id)) ?? null,
        });
        // What was typed meanwhile stays.
        for (const { draft, text } of typed) if (text !== undefined) draft.saved(text);
        begin();
        made.tell(id);
      } catch (failure) {
        const error = failureText(failure, "Could not create room");
        choice.change({ isCreating: false, error });
        const isTold = () => choice.get().error === error;
        void whenDoneAfterAll(failure, isTold, () => choice.change({ error: "" }));
      }
    },
  };
}

const ownRoomsNamed = async (session: Session, name: string) =>
  (await searchRooms(session, name)).filter(
    (room) => ownsRoom(room.role) && room.name.trim() === name,
  );

/** Of several records of a find the first. */
export function eachOnce(finds: readonly Find[]): Find[] {
  const ids = new Set<string>();
  return finds.filter(({ id }) => !ids.has(id) && ids.add(id));
}
