import { StyleSheet, View } from "react-native";
import { ownsRoom } from "../../services/rooms/room-roles";
import { useSaves } from "../../services/use-saves";
import { GlowPage } from "../../ui/glow/GlowPage";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import type { OpenRoom } from "../room/open-room";
import type { LiveZones } from "../room/use-live-zones";
import { useFollowedRoom } from "../room/use-room";
import { CollectionsSection } from "./CollectionsSection";
import { LiveZoneSection } from "./LiveZoneSection";
import { MemberCard } from "./MemberCard";
import { PeopleSection } from "./PeopleSection";
import { RoomSection } from "./RoomSection";
import { useFriendsToInvite } from "./use-friends-to-invite";
import { useMembers } from "./use-members";
import { useRoomActions } from "./use-room-actions";
import { leaveRoomTexts } from "./use-room-texts";

export interface RoomDetailsPageProps extends OpenRoom {
  /** How many posts are loaded, for a room that doesn't count them. */
  loadedPosts: number;
  liveZones: LiveZones;
  onBack: () => void;
  /** The user has left the room, or deleted it. */
  onLeft: () => void;
  /** Takes the place of this page. */
  onOpenCollection: (collectionId: string) => void;
  /** Without an id the user is about to open a new zone. */
  onOpenZone: (zoneId?: string) => void;
}

/** What a room is, who is in it, and all that the user's role there allows. */
export function RoomDetailsPage(props: RoomDetailsPageProps) {
  const { room, loadedPosts, liveZones, onBack, onLeft, onOpenCollection, onOpenZone } = props;
  const { saving, error, complain, save } = useSaves();
  useFollowedRoom(props);
  const actions = useRoomActions(props, save, onLeft);
  const { members, pages, act } = useMembers(props, save, onLeft);
  const adding = useFriendsToInvite(props, members, save);

  function goBack() {
    leaveRoomTexts(props);
    onBack();
  }

  return (
    <GlowPage title={ownsRoom(room.role) ? "Edit room" : room.name || "Room"} onBack={goBack}>
      <PagedScroll
        pages={{
          ...pages,
          items: members,
          isFirstLoad: false,
          reload() {
            complain("");
            return Promise.all([pages.reload(), props.reload()]);
          },
        }}
        complaint={error}
        empty=""
        loadMoreLabel="Load more people"
        loadMoreText="Load more people"
        header={
          <View style={styles.sections}>
            <RoomSection
              open={props}
              loadedPosts={loadedPosts}
              actions={actions}
              saving={saving}
              save={save}
            />
            <LiveZoneSection live={liveZones} onCreate={() => onOpenZone()} onOpen={onOpenZone} />
            <CollectionsSection
              room={room}
              saving={saving}
              onOpen={onOpenCollection}
              onRemove={actions.removeCollection}
            />
            <PeopleSection adding={adding} saving={saving} />
          </View>
        }
      >
        {(member) => (
          <MemberCard
            member={member}
            role={room.role}
            isBusy={saving.includes(member.id)}
            onAct={act}
          />
        )}
      </PagedScroll>
    </GlowPage>
  );
}

const styles = StyleSheet.create({
  sections: { gap: 16 },
});
