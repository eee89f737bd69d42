import { StyleSheet, View } from "react-native";
import type { RoomDetail } from "../../services/rooms/room-records";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { MemberDiscs } from "./MemberDiscs";
import { headCount, shelfQuote } from "./room-words";

export interface RoomShelfProps {
  room: RoomDetail;
  onToggleMute: () => void;
}

/** What the room is about and who is in it, above its first message. */
export const RoomShelf = ({ room, onToggleMute }: RoomShelfProps) => (
  <View style={styles.card}>
    <View style={styles.line}>
      <View style={styles.label}>
        <Dot />
        <Text style={[glowText.caption, styles.capitals]}>SHARED ROOM SHELF</Text>
      </View>
      <View style={styles.synced}>
        <LineIcon path={icons.lock} size={12} color={homeOnGlow.ink} />
        <Text style={[glowText.caption, styles.ink]}>On-Device Synced</Text>
      </View>
    </View>
    <Text style={[glowText.line, italicFace()]}>{shelfQuote(room.description)}</Text>
    <View style={styles.line}>
      <View style={styles.label}>
        <MemberDiscs names={room.members.map(({ name }) => name)} />
        <Text style={glowText.caption}>{`${headCount(room)} gathered`}</Text>
      </View>
      <GlowButton
        label={room.muted ? "NOTICES OFF" : "NOTICES ON"}
        aria-label={room.muted ? "Unmute room notices" : "Mute room notices"}
        onPress={onToggleMute}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { ...glowLook.card, gap: 10 },
  line: { ...glowLook.wrap, justifyContent: "space-between" },
  label: { ...glowLook.row, flexShrink: 1 },
  capitals: { flexShrink: 1, letterSpacing: 0.6 },
  synced: { ...glowLook.row, ...glowLook.badge, gap: 4, paddingHorizontal: 10, paddingVertical: 4 },
  ink: { color: homeOnGlow.ink },
});
