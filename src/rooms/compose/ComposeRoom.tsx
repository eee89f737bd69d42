import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { Dock } from "../../ui/glow/Dock";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { GlowPage } from "../../ui/glow/GlowPage";
import { Lede } from "../../ui/glow/Lede";
import { PageNote } from "../../ui/glow/PageNote";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { Rows } from "../../ui/Rows";
import { CollectionTile } from "./CollectionTile";
import type { NewRoom } from "./use-new-room";

interface ComposeRoomProps {
  newRoom: NewRoom;
  /** Has the user choose single finds in the library. */
  onViewAll: () => void;
  onCreated: (roomId: string) => void;
  onBack: () => void;
}

/** The form for a new room, which can begin with finds of the user's. */
export function ComposeRoom({ newRoom, onViewAll, onCreated, onBack }: ComposeRoomProps) {
  const { isCreating, onMade } = newRoom;
  const openRoom = useEffectEvent(onCreated);
  useEffect(() => onMade((roomId) => openRoom(roomId)), [onMade]);

  const [complaint, complain] = useState("");
  const create = () => {
    const isNamed = newRoom.name.trim() !== "";
    complain(isNamed ? "" : "Name the room");
    if (isNamed) void newRoom.create();
  };
  const leave = () => {
    newRoom.leave();
    onBack();
  };

  return (
    <GlowPage title="Create room" onBack={leave}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <View style={styles.section}>
          <CountedHeading title="Room" />
          <GlowField
            aria-label="Room name"
            placeholder="Room name"
            value={newRoom.name}
            onChangeText={newRoom.typeName}
          />
          <GlowField
            aria-label="Description"
            placeholder="Description"
            value={newRoom.about}
            onChangeText={newRoom.typeAbout}
          />
        </View>
        <View style={styles.section}>
          <CountedHeading title="Recent collections" />
          <Collections newRoom={newRoom} />
        </View>
      </KeyboardScrollView>
      <PageNote error={complaint || newRoom.error} />
      <Dock space={16} style={styles.footer}>
        {newRoom.collections.length > 0 && (
          // What is chosen there would come too late for a room that is being made.
          <GlowButton large label="View all" disabled={isCreating} onPress={onViewAll} />
        )}
        <GlowButton
          large
          tone="bright"
          label={isCreating ? "Creating" : "Create"}
          aria-label="Create"
          aria-busy={isCreating}
          onPress={create}
          style={styles.create}
        />
      </Dock>
    </GlowPage>
  );
}

function Collections({ newRoom }: { newRoom: NewRoom }) {
  const { collections, picked, reading, library, toggleShelf, isCreating } = newRoom;
  if (collections.length === 0) {
    if (library.isFirstLoad) return <DsLoadingWheel />;
    if (library.error) return <ErrorNote error={library.error} onTryAgain={library.reload} />;
    return <Lede text="No collections yet. Create the room and share one later." />;
  }
  return (
    <>
      <Lede text="Share a whole collection, or open one and share a single save" />
      <Rows style={styles.tiles}>
        {collections.map((collection) => (
          <View key={collection.category} collapsable={false} style={styles.cell}>
            <CollectionTile
              collection={collection}
              picked={picked}
              isReading={reading.includes(collection.category)}
              disabled={isCreating}
              onToggle={toggleShelf}
            />
          </View>
        ))}
      </Rows>
    </>
  );
}

const GAP = 12;

const styles = StyleSheet.create({
  page: { gap: 24, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  section: { gap: GAP },
  tiles: { flexDirection: "row", flexWrap: "wrap", rowGap: GAP, marginHorizontal: -GAP / 2 },
  cell: { width: "50%", paddingHorizontal: GAP / 2 },
  footer: { flexDirection: "row", gap: GAP, paddingHorizontal: 20 },
  create: { flex: 1 },
});
