import { showShared } from "../../services/finds/show-find";
import type { Session } from "../../services/http/session";
import { createMakings } from "../../services/makings";
import { memberRooms } from "../../services/rooms/member-rooms";
import { createRoomPost, listRoomPosts } from "../../services/rooms/room-posts-client";
import type { RoomListItem, RoomPost } from "../../services/rooms/room-records";
import { countOf } from "../../words/count-of";
import { SendSheet } from "./SendSheet";

interface PublishToRoomSheetProps extends Session {
  visible: boolean;
  findId: string;
  onClose: () => void;
  /** The find stands in that room now. */
  onDone: (room: RoomListItem) => void;
}

const WORDS = {
  title: "Publish to room",
  hint: "Pick a room you belong to. Members see this save there.",
  loading: "Loading rooms",
  empty: "You are not in any rooms yet. Join or create one, then publish here.",
  sending: "Publishing",
  sent: "Published to",
  notLoaded: "Could not load rooms",
  notSent: "Could not publish to room",
};

const publishings = createMakings<RoomPost, { id: string } | undefined>();

/** After a lost answer the room tells whether the find stands there anew. */
const publish = (session: Session, roomId: string, find_id: string) =>
  publishings(session, roomId, find_id).once({
    what: { find_id },
    look: async () => (await listRoomPosts(session, roomId)).items,
    send: (post) => createRoomPost(session, roomId, post),
    isIt: ({ mine, save }) => mine && save?.id === find_id,
  });

/** Shows a find to the members of one of the user's rooms. */
export function PublishToRoomSheet({ visible, findId, ...props }: PublishToRoomSheetProps) {
  if (!visible) return null;
  return (
    <SendSheet
      {...props}
      key={[props.deviceKey, findId].join()}
      words={WORDS}
      load={(tell) => memberRooms(props, tell)}
      rowOf={({ id, name, member_count }) => ({
        id,
        name: name || "Room",
        line: countOf(member_count, "member"),
        label: `Publish to ${name || "room"}`,
      })}
      send={async ({ id }) => {
        const find_id = findId.trim();
        if (!find_id) throw new Error();
        await publish(props, id, find_id);
        showShared(props, (find) => find.id === find_id);
      }}
    />
  );
}
