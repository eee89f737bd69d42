import { View } from "react-native";
import type { RoomDetail } from "../../services/rooms/room-records";
import { ownsRoom } from "../../services/rooms/room-roles";
import { GlowSection } from "../../ui/glow/GlowSection";
import { useSettledRows } from "../../ui/settled-rows";
import { CollectionCard } from "../collections/CollectionCard";
import { DividedRows } from "./DividedRows";
import { TextRowButton } from "./TextButton";

interface CollectionsSectionProps {
  room: RoomDetail;
  /** What is under way, by its name. */
  saving: readonly string[];
  onOpen: (collectionId: string) => void;
  onRemove: (collectionId: string) => Promise<boolean>;
}

export function CollectionsSection({ room, saving, onOpen, onRemove }: CollectionsSectionProps) {
  const collections = useSettledRows(room.collections, "id");
  if (collections.length === 0) return null;
  return (
    <GlowSection title="Collections">
      <DividedRows>
        {collections.map((collection) => (
          <View key={collection.id}>
            <CollectionCard collection={collection} onPress={() => onOpen(collection.id)} />
            {ownsRoom(room.role) && (
              <TextRowButton
                row={collection}
                label="Remove collection"
                done="Removed"
                accessibilityHint={collection.name}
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
