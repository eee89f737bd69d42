import { Image, StyleSheet, View } from "react-native";
import { markChatFace } from "../../platform/chat-face";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { homeLook } from "../../ui/look/home-look";
import { PersonDisc } from "../../ui/PersonDisc";
import { PresenceDot } from "../../ui/PresenceDot";
import { portraitOf } from "../../ui/portrait-of";
import { initialsOf } from "../friends/person-name";
import type { NoticeItem } from "./notice-item";

/** Friends look as in their list. A room has a face, in a square unless something goes on there. */
export function NoticePortrait({ item }: { item: NoticeItem }) {
  const isSquare = item.from === "room" && item.sort === "note";
  const faceId = (item.from === "invite" && item.invite.room_id) || item.id;
  const isOfRoom = item.sort === "invite" || item.sort === "live";
  return (
    <View aria-hidden style={styles.portrait}>
      {item.from === "friend" ? (
        <PersonDisc letters={initialsOf(item.name)} size={SIZE} />
      ) : (
        <Image
          {...markChatFace()}
          source={portraitOf(faceId)}
          style={[styles.face, isSquare ? styles.square : styles.round, isOfRoom && styles.ringed]}
        />
      )}
      {!isSquare && (
        <PresenceDot
          color={item.sort === "live" ? homeOnGlow.ink : homeLook.coral}
          edge={homeGlowCardPlate}
        />
      )}
    </View>
  );
}

const SIZE = 48;

const styles = StyleSheet.create({
  portrait: { width: SIZE, height: SIZE },
  face: { width: SIZE, height: SIZE },
  square: { borderWidth: 1, borderRadius: 14, borderColor: homeOnGlow.ink },
  round: { borderWidth: 2, borderRadius: SIZE / 2, borderColor: "transparent" },
  ringed: { borderColor: homeOnGlow.chip },
});
