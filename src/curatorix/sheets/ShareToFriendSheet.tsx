import type { Session } from "../../services/http/session";

/** What goes to the friend: a find, or a whole shelf under its name. */
export type SharedWithFriend =
  { findId: string; shelfName?: undefined } | { shelfName: string; findId?: undefined };

export type ShareToFriendSheetProps = Session &
  SharedWithFriend & {
    visible: boolean;
    onClose: () => void;
    onDone: () => void;
  };

/** Not built yet. */
export const ShareToFriendSheet = (_: ShareToFriendSheetProps) => null;
