import { View } from "react-native";
import type { RoomDetail } from "../../services/rooms/room-records";
import { ownsRoom } from "../../services/rooms/room-roles";
import { GlowSection } from "../../ui/glow/GlowSection";
import { CollectionCard } from "../collections/CollectionCard";
import { collectionLine } from "../collections/collection-line";
import { DividedRows } from "./DividedRows";
import { TextButton } from "./TextButton";

interface CollectionsSectionProps {
  room: RoomDetail;
  /** What is under way, by its name. */
  saving: readonly string[];
  onOpen: (collectionId: string) => void;
  onRemove: (collectionId: string) => void;
}

export function CollectionsSection({ room, saving, onOpen, onRemove }: CollectionsSectionProps) {
  if (room.collections.length === 0) return null;
  return (
    <GlowSection title="Collections">
      <DividedRows>
        {room.collections.map((collection) => (
          <View key={collection.id}>
            <CollectionCard
              name={collection.name}
              detail={collectionLine(collection)}
              onPress={() => onOpen(collection.id)}
            />
            {ownsRoom(room.role) && (
              <TextButton
                label="Remove collection"
                about={collection.name}
                disabled={saving.includes(collection.id)}
                onPress={() => onRemove(collection.id)}
              />
            )}
          </View>
        ))}
      </DividedRows>
    </GlowSection>
  );
}
