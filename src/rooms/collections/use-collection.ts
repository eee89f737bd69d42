import { useSteady } from "../../platform/steady";
import { makeOnce } from "../../services/finds/find-deeds";
import { keepFind } from "../../services/finds/finds-client";
import { allItems } from "../../services/http/walk-pages";
import {
  listRoomCollectionItems,
  removeRoomItem,
} from "../../services/rooms/room-collections-client";
import type { RoomCollectionItem } from "../../services/rooms/room-records";
import { removeItem, type ServerKey } from "../../services/server-data/changes";
import { usePages } from "../../services/server-data/use-pages";
import type { Save } from "../../services/use-saves";
import type { OpenRoom } from "../room/open-room";
import { changeInTurn } from "../room/use-room";

interface CollectionOptions extends OpenRoom {
  collectionId: string;
  save: Save;
  onOpenFind: (findId: string) => void;
}

/** What lies in a collection, page by page, and what the user does with it. */
export function useCollection(options: CollectionOptions) {
  const { session, room, collectionId, save, onOpenFind } = options;
  const { id: roomId } = room;
  const key: ServerKey = [session.deviceKey, "room collection", roomId, collectionId];
  const fetchPage = (before: string | null) =>
    listRoomCollectionItems(session, roomId, collectionId, before);
  const items = usePages({
    queryKey: key,
    fetchPage,
    failed: { first: "Could not load collection", next: "Could not load collection" },
    reloadToken: room.collections.find(({ id }) => id === collectionId)?.item_count,
    // Others change the whole list meanwhile, and only its first page would be asked for again.
    gcTime: 0,
  });

  const ways = useSteady({
    open: ({ find_id }: RoomCollectionItem) => onOpenFind(find_id),
    remove: ({ id }: RoomCollectionItem) =>
      save(id, "Could not remove", async () => {
        await changeInTurn(
          options,
          () => removeRoomItem(session, roomId, collectionId, id),
          async () => (await allItems(fetchPage)).every((item) => item.id !== id),
        );
        removeItem(key, id);
      }),
    keep: ({ id, find_id, title }: RoomCollectionItem) =>
      save(
        id,
        "Could not save to Curatorix",
        async () => {
          const copy = await makeOnce(
            session,
            "keep",
            find_id,
            keepFind,
            (find) => find.title === title,
          );
          return copy.id;
        },
        onOpenFind,
      ),
  });

  return { items, ...ways };
}
