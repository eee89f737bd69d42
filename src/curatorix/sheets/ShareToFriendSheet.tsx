import { createFriendShare } from "../../services/finds/friend-shares-client";
import { listFriends } from "../../services/friends/friends-client";
import type { Session } from "../../services/http/session";
import { SendSheet } from "./SendSheet";

/** What goes to the friend: a find, or a whole shelf under its name. */
type SharedWithFriend =
  { findId: string; shelfName?: undefined } | { shelfName: string; findId?: undefined };

export type ShareToFriendSheetProps = Session &
  SharedWithFriend & {
    visible: boolean;
    onClose: () => void;
    onDone: () => void;
  };

const WORDS = {
  title: "Share with a friend",
  hint: "They Keep a copy into their Curatorix. Your note stays with you.",
  loading: "Loading friends",
  empty: "Add friends first, then share here.",
  sending: "Sharing",
  notLoaded: "Could not load friends",
  notSent: "Could not share",
};

/** Sends a find or a shelf to a friend, who may keep a copy of it. */
export function ShareToFriendSheet(props: ShareToFriendSheetProps) {
  const { visible, findId, shelfName, onDone, ...opened } = props;
  if (!visible) return null;
  const shared = findId === undefined ? { shelf_name: shelfName } : { find_id: findId };
  return (
    <SendSheet
      {...opened}
      key={JSON.stringify([opened.deviceKey, shared])}
      words={WORDS}
      load={() => listFriends(opened)}
      rowOf={({ user_id, display_name, username }) => {
        const name = display_name || username || "Friend";
        return {
          id: user_id,
          name,
          line: username ? `@${username}` : "Friend",
          label: `Share with ${name}`,
        };
      }}
      send={({ user_id }) => createFriendShare(opened, { user_id, ...shared })}
      onDone={() => onDone()}
    />
  );
}
