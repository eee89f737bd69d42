import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import type { RoomCollectionItem } from "../../services/rooms/room-records";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { RowButton } from "../../ui/glow/RowButton";
import { Text } from "../../ui/text";
import { initial } from "../../words/initial";

interface CollectionItemCardProps {
  item: RoomCollectionItem;
  /** Owners remove from the room, everybody else saves for themselves. */
  isOwner: boolean;
  isBusy: boolean;
  onOpen: (item: RoomCollectionItem) => void;
  onAct: (item: RoomCollectionItem) => Promise<boolean>;
}

/** Something saved in a room. */
export const CollectionItemCard = memo(function CollectionItemCard(props: CollectionItemCardProps) {
  const { item, isOwner, isBusy, onOpen, onAct } = props;
  const title = item.title || "Saved";
  return (
    <View style={styles.card}>
      <CalmButton aria-label={title} onPress={() => onOpen(item)} style={styles.find}>
        <ResourceThumb
          findId={item.find_id}
          remoteUrl={item.image_url}
          mark={initial(item.title || item.category)}
          markColor={homeOnGlow.muted}
          style={styles.thumb}
        />
        <View style={styles.words}>
          {item.category !== "" && (
            <Text numberOfLines={1} style={glowText.caption}>
              {item.category}
            </Text>
          )}
          <Text numberOfLines={2} style={glowText.label}>
            {title}
          </Text>
          {item.summary !== "" && (
            <Text numberOfLines={2} style={glowText.caption}>
              {item.summary}
            </Text>
          )}
        </View>
      </CalmButton>
      <RowButton
        row={item}
        tone="plain"
        label={isOwner ? "Remove" : "Save"}
        done={isOwner ? "Removed" : undefined}
        accessibilityHint={title}
        aria-busy={isBusy}
        disabled={isBusy}
        onPress={() => onAct(item)}
        style={styles.button}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { ...glowLook.card, ...glowLook.row, gap: 4, padding: 10 },
  find: { ...glowLook.row, flex: 1, minWidth: 0, minHeight: 56, gap: 12 },
  thumb: {
    width: 56,
    height: 56,
    overflow: "hidden",
    borderRadius: 14,
    backgroundColor: homeOnGlow.chip,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  button: { minWidth: 48, paddingHorizontal: 8 },
});
