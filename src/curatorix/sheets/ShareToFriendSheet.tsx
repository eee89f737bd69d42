import { createFriendShare } from "../../services/finds/friend-shares-client";
import { showShared } from "../../services/finds/show-find";
import { type FriendPerson, listFriends } from "../../services/friends/friends-client";
import { isRefusal } from "../../services/http/api-error";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { SendSheet } from "./SendSheet";

/** What goes to the friend: a find, or a whole shelf under its name. */
type SharedWithFriend =
  { findId: string; shelfName?: undefined } | { shelfName: string; findId?: undefined };

type ShareToFriendSheetProps = Session &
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
  sent: "Shared with",
  notLoaded: "Could not load friends",
  notSent: "Could not share",
};

const nameOf = ({ display_name, username }: FriendPerson) => display_name || username || "Friend";

/** Sends a find or a shelf to a friend, who may keep a copy of it. */
export function ShareToFriendSheet(props: ShareToFriendSheetProps) {
  const { visible, findId, shelfName, ...opened } = props;
  if (!visible) return null;
  const shared = findId === undefined ? { shelf_name: shelfName } : { find_id: findId };
  return (
    <SendSheet
      {...opened}
      key={JSON.stringify([opened.deviceKey, shared])}
      words={WORDS}
      load={() => listFriends(opened)}
      rowOf={(friend) => ({
        id: friend.user_id,
        name: nameOf(friend),
        line: friend.username ? `@${friend.username}` : "Friend",
        label: `Share with ${nameOf(friend)}`,
      })}
      send={async (friend) => {
        await createFriendShare(opened, { user_id: friend.user_id, ...shared }).catch((failure) => {
          if (isRefusal(failure)) throw failure;
          // Nothing that the server tells the sender shows whether it has arrived.
          const reason = failureText(failure, WORDS.notSent);
          throw new Error(`${reason}. ${nameOf(friend)} may have it already.`);
        });
        showShared(opened, ({ id, category }) => id === findId || category === shelfName);
      }}
    />
  );
}
