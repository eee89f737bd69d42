import { memo } from "react";
import { Image, StyleSheet, View } from "react-native";
import cover from "../../assets/places/cover.jpg";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import type { RoomListItem } from "../../services/rooms/room-records";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";
import { roomTileWords } from "./room-tile-words";

interface RoomTileProps {
  room: RoomListItem;
  /** Lies across the whole page, its picture beside the words. */
  list: boolean;
  onPress: (room: RoomListItem) => void;
}

export const RoomTile = memo(function RoomTile({ room, list, onPress }: RoomTileProps) {
  const { isHost, mark, meta, about, hasNews, state, fact } = roomTileWords(room);
  const lines = useLines();
  return (
    <CalmButton
      aria-label={room.name}
      aria-valuetext={[isHost && "Host", meta, state, fact].filter(Boolean).join(", ")}
      pressScale={0.98}
      onPress={() => onPress(room)}
      style={[styles.card, list && styles.listed]}
    >
      <View style={list ? styles.square : styles.wide}>
        <ResourceThumb
          remoteUrl={room.cover_image_url}
          fallback={<Image source={cover} resizeMode="cover" style={styles.picture} />}
          style={styles.picture}
        />
        {isHost && <Text style={styles.host}>Host</Text>}
      </View>
      <View style={styles.words}>
        <Text numberOfLines={lines(2)} style={styles.name}>
          {room.name} <Text style={styles.mark}>{mark}</Text>
        </Text>
        <Text numberOfLines={lines(2)} style={glowText.caption}>
          {meta}
        </Text>
        {about ? (
          <Text numberOfLines={lines(1)} style={styles.about}>
            {about}
          </Text>
        ) : null}
        <View style={styles.footer}>
          <Text numberOfLines={1} style={[styles.state, hasNews && styles.news]}>
            {state}
          </Text>
          <Text numberOfLines={lines(1)} style={glowText.caption}>
            {fact}
          </Text>
        </View>
      </View>
    </CalmButton>
  );
});

const AMBER = "#FBBF24";

const styles = StyleSheet.create({
  // As high as the card beside it.
  card: { ...glowLook.card, flexGrow: 1, gap: 0, padding: 0, overflow: "hidden" },
  listed: { flexDirection: "row" },
  wide: { width: "100%", aspectRatio: 4 / 3 },
  square: { width: 112, minHeight: 112 },
  // Beside the layout: a phone would make a listed tile as high as the whole list for "100%" of a height
  // that isn't set.
  picture: {
    position: "absolute",
    width: "100%",
    height: "100%",
    backgroundColor: homeOnGlow.chip,
  },
  host: {
    ...glowText.caption,
    ...glowText.capitals,
    position: "absolute",
    top: 8,
    left: 8,
    paddingHorizontal: 8,
    paddingVertical: 2,
    overflow: "hidden",
    borderRadius: 10,
    color: "#1C1917",
    backgroundColor: AMBER,
  },
  words: { flexGrow: 1, flexShrink: 1, gap: 2, padding: 12 },
  name: { ...glowText.label, fontSize: 15, lineHeight: 20 },
  mark: { fontSize: 14, color: AMBER },
  about: { ...italicFace(), fontSize: 13, lineHeight: 18, color: homeOnGlow.ink },
  footer: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: 8,
    marginTop: "auto",
    paddingTop: 6,
  },
  state: { ...glowText.caption, color: homeOnGlow.ink },
  news: { color: homeLook.emerald },
});
