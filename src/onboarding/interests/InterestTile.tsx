import { Image, StyleSheet, View } from "react-native";
import type { RoomListItem } from "../../services/rooms/room-records";
import { CalmButton } from "../../ui/CalmButton";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { disc } from "../../ui/look/disc";
import { homeDisplayFace, homeLook, homeUiFace } from "../../ui/look/home-look";
import { geometry } from "../../ui/look/metrics";
import { Text } from "../../ui/text";
import { useMissing } from "../../ui/use-missing";
import { initial } from "../../words/initial";

interface InterestTileProps {
  room: RoomListItem;
  selected: boolean;
  onPress: () => void;
}

export function InterestTile({ room, selected, onPress }: InterestTileProps) {
  const cover = room.cover_image_url.trim();
  const { isMissing, miss } = useMissing();
  return (
    <CalmButton
      aria-label={room.name}
      aria-selected={selected}
      onPress={onPress}
      style={[styles.tile, selected && styles.selected]}
    >
      <View style={styles.picture}>
        {cover && !isMissing(cover) ? (
          <Image
            source={{ uri: cover }}
            resizeMode="cover"
            onError={() => miss(cover)}
            style={styles.cover}
          />
        ) : (
          <Text style={styles.letter}>{initial(room.name)}</Text>
        )}
        {selected && (
          <View style={styles.tick}>
            <LineIcon path={icons.check} size={20} color={homeOnGlow.plate} />
          </View>
        )}
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {room.name}
      </Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: "48%",
    borderWidth: 2,
    borderRadius: geometry.tileRadius,
    borderColor: homeOnGlow.line,
    backgroundColor: homeGlowCardPlate,
    overflow: "hidden",
  },
  selected: { borderColor: homeLook.coral },
  picture: {
    aspectRatio: 4 / 3,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: homeOnGlow.chip,
  },
  cover: { width: "100%", height: "100%" },
  tick: {
    position: "absolute",
    top: 8,
    end: 8,
    ...disc(32),
    backgroundColor: homeLook.coral,
  },
  letter: { ...homeDisplayFace(), fontSize: 40, lineHeight: 48, color: homeOnGlow.muted },
  name: {
    ...homeUiFace(),
    fontSize: 15,
    lineHeight: 20,
    paddingHorizontal: 12,
    paddingVertical: 10,
    color: homeOnGlow.ink,
  },
});
