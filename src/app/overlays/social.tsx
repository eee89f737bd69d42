import { later } from "../later";
import { openCuratorix } from "../open-requests";
import { useShell } from "../shell";
import { useNavigation } from "../use-navigation";
import { forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

const SearchScreen = later(() => import("../../social/search/SearchScreen"), "SearchScreen");
const FriendsScreen = later(() => import("../../social/friends/FriendsScreen"), "FriendsScreen");
const NoticesScreen = later(() => import("../../social/notices/NoticesScreen"), "NoticesScreen");

function Search({ overlay, session }: OverlayProps<"search">) {
  const { pop, push } = useNavigation();
  const { source, roomId, collectionId, title } = overlay;
  /** What is picked takes the place of the search. */
  const replaceBy: typeof push = (next) => {
    pop();
    push(next);
  };
  return (
    <SearchScreen
      source={source}
      roomId={roomId}
      collectionId={collectionId}
      title={title}
      {...session}
      onBack={pop}
      onSelectRoom={({ id }) => replaceBy({ kind: "finds", start: "rooms", roomId: id })}
      onInviteRoom={(_room, inviteToken) =>
        replaceBy({ kind: "finds", start: "rooms", inviteToken })
      }
      onSelectThread={(thread) => replaceBy({ kind: "contact", thread })}
    />
  );
}

function Notices({ session }: OverlayProps<"notices">) {
  const shell = useShell();
  const { pop, push } = useNavigation();
  return (
    <NoticesScreen
      {...session}
      onBack={pop}
      onOpenRoom={(roomId) => push({ kind: "finds", start: "rooms", roomId })}
      onOpenFriends={(tab) => push({ kind: "friends", tab })}
      onOpenFriendProfile={(userId) => push({ kind: "friends", userId })}
      onOpenFind={(findId) => push({ kind: "finds", findId })}
      onOpenCuratorix={() => openCuratorix(shell)}
    />
  );
}

function Friends({ overlay, session }: OverlayProps<"friends">) {
  const { pop } = useNavigation();
  return (
    <FriendsScreen
      key={overlay.askedAt}
      startTab={overlay.tab}
      startUserId={overlay.userId}
      {...session}
      onBack={pop}
    />
  );
}

export const socialOverlays: OverlayScreens<"search" | "notices" | "friends"> = {
  // The search comes up as a sheet of its own.
  search: { movesItself: true, draw: forSignedIn(Search) },
  notices: { stays: true, draw: forSignedIn(Notices) },
  friends: { draw: forSignedIn(Friends) },
};
