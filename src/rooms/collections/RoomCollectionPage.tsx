import { StyleSheet, View } from "react-native";
import { useOpened } from "../../platform/moved-on";
import type { RoomCollection } from "../../services/rooms/room-records";
import { ownsRoom } from "../../services/rooms/room-roles";
import { useSaves } from "../../services/use-saves";
import { SearchEntryBar } from "../../social/search/SearchEntryBar";
import { SearchScreen } from "../../social/search/SearchScreen";
import { GlowPage } from "../../ui/glow/GlowPage";
import { GlowSection } from "../../ui/glow/GlowSection";
import { glowText } from "../../ui/glow/glow-look";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { Text } from "../../ui/text";
import type { OpenRoom } from "../room/open-room";
import { useFollowedRoom } from "../room/use-room";
import { CollectionItemCard } from "./CollectionItemCard";
import { CollectionName, leaveCollectionName } from "./CollectionName";
import { collectionLine } from "./collection-line";
import { useCollection } from "./use-collection";

interface RoomCollectionPageProps extends OpenRoom {
  collection: RoomCollection;
  onBack: () => void;
  onOpenFind: (findId: string) => void;
}

/** One of a room's collections, to look through, and to save from or to tidy up. */
export function RoomCollectionPage(props: RoomCollectionPageProps) {
  const { session, room, collection, onBack } = props;
  const { saving, error, complain, save } = useSaves();
  const { items, open, remove, keep } = useCollection({
    ...props,
    collectionId: collection.id,
    save,
  });
  useFollowedRoom(props);
  const [isSearching, setSearching] = useOpened(false);
  const isOwner = ownsRoom(room.role);

  function reload() {
    complain("");
    // Its owner may have renamed the collection, or removed it.
    return Promise.all([items.reload(), props.reload()]);
  }

  function goBack() {
    leaveCollectionName(props, collection.id);
    onBack();
  }

  if (isSearching) {
    return (
      <SearchScreen
        {...session}
        source="collectionItems"
        title={collection.name}
        roomId={room.id}
        collectionId={collection.id}
        onBack={() => setSearching(false)}
        onSelectCollectionItem={(item) => {
          setSearching(false);
          open(item);
        }}
      />
    );
  }
  return (
    <GlowPage title={collection.name} onBack={goBack}>
      <PagedScroll
        pages={{ ...items, reload }}
        complaint={error}
        loadingLabel="Loading"
        loadMoreLabel="Load more"
        empty="Nothing in this collection."
        header={
          <View style={styles.head}>
            <SearchEntryBar
              placeholder="Search in this collection"
              onPress={() => setSearching(true)}
            />
            <GlowSection title="Collection">
              <Text style={glowText.lede}>{collectionLine(collection)}</Text>
              {isOwner && (
                <CollectionName
                  open={props}
                  collection={collection}
                  isSaving={saving.includes("name")}
                  save={save}
                />
              )}
            </GlowSection>
          </View>
        }
      >
        {(item) => (
          <CollectionItemCard
            item={item}
            isOwner={isOwner}
            isBusy={saving.includes(item.id)}
            onOpen={open}
            onAct={isOwner ? remove : keep}
          />
        )}
      </PagedScroll>
    </GlowPage>
  );
}

const styles = StyleSheet.create({
  head: { gap: 16 },
});
