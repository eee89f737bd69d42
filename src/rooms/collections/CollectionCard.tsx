import { StyleSheet, View } from "react-native";
import type { RoomCollection } from "../../services/rooms/room-records";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { disc } from "../../ui/look/disc";
import { Text } from "../../ui/text";
import { collectionLine, collectionMark } from "./collection-line";

interface CollectionCardProps {
  collection: RoomCollection;
  onPress: () => void;
}

export function CollectionCard({ collection, onPress }: CollectionCardProps) {
  const { name } = collection;
  const line = collectionLine(collection);
  return (
    <CalmButton aria-label={`${name}, ${line}`} onPress={onPress} style={styles.card}>
      <View aria-hidden style={styles.mark}>
        <Text allowFontScaling={false} style={glowText.label}>
          {collectionMark(name)}
        </Text>
      </View>
      <View style={styles.words}>
        <Text style={glowText.caption}>Collection</Text>
        <Text numberOfLines={2} style={glowText.line}>
          {name}
        </Text>
        <Text numberOfLines={1} style={glowText.caption}>
          {line}
        </Text>
      </View>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  card: { ...glowLook.row, gap: 12, paddingVertical: 10 },
  mark: {
    ...disc(44),
    borderWidth: 1,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  words: { flex: 1, minWidth: 0 },
});
