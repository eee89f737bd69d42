import { useEffect } from "react";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import type { ContactThread } from "../../services/writing/threads-client";
import type { WriterFace } from "../../writer/writer-face";
import { isUiLab } from "../lab/ui-lab";
import { later } from "../later";
import { registerRoomPush } from "../push/room-push";
import { useShell } from "../shell";
import { showsShare } from "../shell-state";
import { useNavigation } from "../use-navigation";
import { forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

export const CuratorixScreen = later(
  () => import("../../curatorix/CuratorixScreen"),
  "CuratorixScreen",
);
export const RoomsScreen = later(() => import("../../rooms/RoomsScreen"), "RoomsScreen");
const ShareSavedScreen = later(
  () => import("../../curatorix/landing/ShareSavedScreen"),
  "ShareSavedScreen",
);

type FindsProps = OverlayProps<"finds">;

/** What the library of finds leads to, as an overlay and as the place "curatorix". */
export function useCuratorix(session: Session) {
  const { push, goTo } = useNavigation();
  const { finds } = useStore(useShell().appConfig).data.feature_flags;
  return {
    ...session,
    onOpenRoom: (roomId: string) => push({ kind: "finds", start: "rooms", roomId }),
    onOpenInvite: (inviteToken: string) => push({ kind: "finds", start: "rooms", inviteToken }),
    onCreateRoomFromTag: (roomTag: string) => push({ kind: "finds", start: "compose", roomTag }),
    onOpenReelCreator: finds ? () => push({ kind: "reelCreator" }) : undefined,
    onOpenAnalysis: (packId: string) => push({ kind: "reelCreator", packId }),
    onOpenContentWriter: () => goTo("write"),
    onOpenWriterOperation: (face: WriterFace) => push({ kind: "writer", face }),
    onOpenWriterContact: (thread: ContactThread) => push({ kind: "contact", thread }),
  };
}

function Curatorix({ overlay, session }: FindsProps) {
  const { pop } = useNavigation();
  return (
    <CuratorixScreen
      key={overlay.askedAt}
      {...useCuratorix(session)}
      startFindId={overlay.findId}
      onBack={pop}
    />
  );
}

/** Who opens the rooms is asked once more whether they may send notices. */
export function useRoomNotices({ apiBaseUrl, deviceKey }: Session) {
  useEffect(() => {
    // Screens are looked at there without the phone's questions over them.
    if (!isUiLab()) registerRoomPush({ apiBaseUrl, deviceKey }).catch(() => {});
  }, [apiBaseUrl, deviceKey]);
}

function Rooms({ overlay, session }: FindsProps) {
  const { pop, push } = useNavigation();
  const { start = "rooms", roomId, inviteToken, roomTag, askedAt } = overlay;
  useRoomNotices(session);
  return (
    <RoomsScreen
      // It looks at the way in only when it opens.
      key={start}
      {...session}
      start={start === "hub" ? "rooms" : start}
      startRoomId={roomId}
      startInvite={inviteToken}
      startTag={roomTag}
      askedAt={askedAt}
      onBack={pop}
      onOpenFind={(findId) => push({ kind: "finds", findId })}
    />
  );
}

/** Whether the overlay shows rooms, and not the library. */
function leadsToRooms({
  findId,
  start = "hub",
  roomId,
  inviteToken,
  roomTag,
}: FindsProps["overlay"]): boolean {
  return !findId && (start !== "hub" || Boolean(roomId || inviteToken || roomTag));
}

function FindsOrRooms(props: FindsProps) {
  return leadsToRooms(props.overlay) ? <Rooms {...props} /> : <Curatorix {...props} />;
}

function ShareSave({ overlay, session }: OverlayProps<"shareSave">) {
  const shell = useShell();
  const { pop } = useNavigation();
  return (
    <ShareSavedScreen
      // A note typed for one share must not end on the next.
      key={overlay.token}
      token={overlay.token}
      find={overlay.find}
      error={overlay.error}
      {...session}
      onTryAgain={shell.drainShares}
      onClose={() => {
        if (showsShare(shell.navigation.get(), overlay.token)) pop();
        void shell.drainShares();
      }}
    />
  );
}

export const findsOverlays: OverlayScreens<"finds" | "shareSave"> = {
  finds: {
    routeKey: ({ start, roomId, inviteToken, findId }) =>
      [start, roomId, inviteToken, findId].join(":"),
    stays: true,
    draw: forSignedIn(FindsOrRooms, (flags) => flags.finds || flags.rooms),
  },
  shareSave: { routeKey: ({ token }) => token, draw: forSignedIn(ShareSave) },
};
