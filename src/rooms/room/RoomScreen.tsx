import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSteady } from "../../platform/steady";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { useSaves } from "../../services/use-saves";
import { KeptPage } from "../../ui/KeptPage";
import { useOnScreen } from "../../ui/on-screen";
import { useThread } from "../../ui/thread/use-thread";
import { loadOlder } from "./load-older";
import { PageOverThread } from "./PageOverThread";
import { RoomThread } from "./RoomThread";
import { MUTE_FAILED, toggleMute } from "./toggle-mute";
import { useLiveZones } from "./use-live-zones";
import { useOpenedRoom } from "./use-opened-room";
import { usePageStack } from "./use-page-stack";
import { readRoom } from "./use-room";
import { useThreadPoll } from "./use-thread-poll";
import { shareFinds } from "./writing";

interface RoomScreenProps extends Session {
  roomId: string;
  /** When a link or a notice led here: each leads to the thread anew. */
  askedAt?: number;
  onBack: () => void;
  onOpenFind: (findId: string) => void;
  /** The room has come. */
  onOpened?: () => void;
}

/** A room: its thread, and over that the pages that belong to it. */
export function RoomScreen(props: RoomScreenProps) {
  const { apiBaseUrl, deviceKey, roomId, askedAt, onBack, onOpenFind, onOpened } = props;
  const [session] = useState({ apiBaseUrl, deviceKey });
  const { saving, error, complain, save } = useSaves();
  const { opened, room, openAgain, ...opening } = useOpenedRoom(session, roomId, onOpened);
  const { pages, open, replaceBy, back, close } = usePageStack(room, onBack, askedAt);
  const shows = (kind: (typeof pages)[number]["kind"]) => pages.some((page) => page.kind === kind);
  const isCovered = pages.length > 0;
  const isOnScreen = useOnScreen();
  const thread = useThread(
    (onFailed) => loadOlder(opened, save, onFailed),
    isCovered || !isOnScreen,
  );
  useThreadPoll(opened, room !== null && isOnScreen && !shows("details") && !shows("collection"));
  const isClosed = !room && opening.error !== "";
  const liveZones = useLiveZones(session, roomId, !isClosed && !shows("zone"));
  const tools = { session, roomId, opened, save, complain, tell: thread.tell };

  async function reload() {
    complain("");
    const loads = [readRoom(session, roomId), opened.loadNewPosts()];
    await Promise.all(loads).catch((failure) =>
      complain(failureText(failure, "Could not open room")),
    );
  }
  const openRoom = room && { session, room, reload };
  const ways = useSteady({
    onBack: back,
    onOpenDetails: () => open({ kind: "details" }),
    onOpenZone: (id?: string) => open({ kind: "zone", id }),
    onShareFind() {
      complain("");
      open({ kind: "find picker" });
    },
    onToggleMute: () => openRoom && save("mute", MUTE_FAILED, () => toggleMute(openRoom)),
  });
  return (
    <View style={styles.page}>
      <KeptPage isHidden={isCovered} style={styles.page}>
        <RoomThread
          tools={tools}
          room={room}
          onTryAgain={isClosed ? openAgain : undefined}
          saving={saving}
          error={error || opening.error}
          errorBelow={opening.errorBelow}
          thread={thread}
          liveZones={liveZones.zones}
          onOpenFind={onOpenFind}
          {...ways}
        />
      </KeptPage>
      {openRoom &&
        pages.map((page, at) => (
          <PageOverThread
            key={JSON.stringify(page)}
            {...openRoom}
            page={page}
            isCovered={at < pages.length - 1}
            loadedPosts={opened.posts.get().items.length}
            liveZones={liveZones}
            onOpenZone={ways.onOpenZone}
            onOpenFind={onOpenFind}
            onOpenCollection={(id) => replaceBy({ kind: "collection", id })}
            onShare={(finds) => {
              back();
              shareFinds(tools, finds);
            }}
            onLeft={close}
            onBack={back}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
