import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import type { RecentZone } from "../../battlezone/core/clients/zones-client";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import { RecentShareReelRail } from "../../services/find-media/RecentShareReelRail";
import type { Session } from "../../services/http/session";
import type { RecentRoomShare, RoomListItem } from "../../services/rooms/room-records";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowPage } from "../../ui/glow/GlowPage";
import { IconButton } from "../../ui/glow/IconButton";
import { LayoutHead } from "../../ui/glow/LayoutHead";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { RoundAddButton } from "../../ui/glow/RoundAddButton";
import { icons } from "../../ui/icons";
import { TutorialGuide } from "../../ui/tutorials/TutorialGuide";
import { useNow } from "../../ui/use-now";
import { countOf } from "../../words/count-of";
import { useRooms } from "../use-rooms";
import { HubSubtitle } from "./HubSubtitle";
import { RoomTile } from "./RoomTile";
import { shareCard, zoneCard } from "./recent-cards";
import { roomsActivityStory } from "./rooms-activity-story";
import { useRecent } from "./use-recent";
import { useRoomsLayout } from "./use-rooms-layout";
import { ZoneRoomPicker } from "./ZoneRoomPicker";

interface RoomsHubProps {
  session: Session;
  /** Of what the user wanted to open; "" for nothing. */
  error: string;
  /** Begins with the choice of a room for a private game. */
  pickZone: boolean;
  onBack: () => void;
  /** One and the same for as long as the hub shows. */
  onOpen: (room: RoomListItem) => void;
  onOpenShare: (share: RecentRoomShare) => void;
  onOpenZone: (zone: RecentZone) => void;
  onOpenSearch: () => void;
  onCreate: () => void;
  onCreateZone: (room: RoomListItem) => void;
  onRefresh: () => void;
}

/** The first page of the rooms: what has happened in them lately, and all of them. */
export function RoomsHub(props: RoomsHubProps) {
  const { session, pickZone, onOpen } = props;
  // What was read or left meanwhile counts.
  const rooms = useRooms(session, { staleTime: 0 });
  const recent = useRecent(session);
  const [layout, setLayout] = useRoomsLayout(session);
  const [isPicking, setPicking] = useState(pickZone);
  const now = useNow();
  useEffect(() => loadWebFonts("kiru-rooms-type", FONTS), []);
  // Until the rooms have come, nobody is told that there are none.
  const areKnown = rooms.items.length > 0 || (!rooms.isFirstLoad && !rooms.error);

  const reload = () => {
    props.onRefresh();
    return Promise.all([rooms.reload(), recent.reload()]);
  };
  return (
    <GlowPage
      title="Rooms"
      subtitle={<HubSubtitle />}
      backLabel="Go Back"
      backPressScale={0.95}
      onBack={props.onBack}
      trailing={
        <>
          <IconButton
            label="Search rooms, topics, or paste invite"
            icon={icons.search}
            pressScale={0.95}
            onPress={props.onOpenSearch}
          />
          <RoundAddButton label="Create a room" onPress={props.onCreate} />
        </>
      }
    >
      <PagedScroll
        pages={{ ...rooms, reload }}
        complaint={props.error}
        columns={layout === "grid" ? 2 : 1}
        loadingLabel="Opening"
        loadMoreLabel="Load more rooms"
        empty={
          <EmptyNote
            title="No rooms yet"
            text="Tap Create to start one, or search for a public room."
          />
        }
        header={
          <>
            <TutorialGuide story={roomsActivityStory} bannerPlaying loop>
              <GlowButton
                label="New private zone"
                aria-label={isPicking ? "Close private zone" : "Create a private zone"}
                aria-expanded={isPicking}
                icon={icons.lock}
                onPress={() => setPicking(!isPicking)}
                style={styles.zone}
              />
            </TutorialGuide>
            <RecentShareReelRail
              initiallyCollapsed
              items={recent.shares.map((share) =>
                shareCard(share, now, () => props.onOpenShare(share)),
              )}
            />
            <RecentShareReelRail
              title="Recent private zones"
              items={recent.zones.map((zone) => zoneCard(zone, () => props.onOpenZone(zone)))}
            />
            {areKnown && (
              <LayoutHead
                title="Rooms"
                count={countOf(rooms.items.length, "room")}
                layout={layout}
                labels={{ grid: "Grid layout", list: "List layout" }}
                onLayout={setLayout}
              />
            )}
          </>
        }
      >
        {(room) => <RoomTile room={room} list={layout === "list"} onPress={onOpen} />}
      </PagedScroll>
      {isPicking && (
        <ZoneRoomPicker
          session={session}
          isForGame={pickZone}
          onPick={(room) => {
            setPicking(false);
            props.onCreateZone(room);
          }}
          onClose={() => setPicking(false)}
        />
      )}
    </GlowPage>
  );
}

const FONTS = ["Newsreader:ital@1", "Plus Jakarta Sans:wght@400..800"];

const styles = StyleSheet.create({
  zone: { alignSelf: "flex-end" },
});
