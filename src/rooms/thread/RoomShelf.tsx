import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { MemberDiscs } from "./MemberDiscs";
import type { RoomViewProps } from "./room-view.types";
import { shelfQuote } from "./room-words";

type RoomShelfProps = Pick<
  RoomViewProps,
  "description" | "members" | "memberCount" | "isMuted" | "onToggleMute"
>;

/** What the room is about and who is in it, above its first message. */
export function RoomShelf(props: RoomShelfProps) {
  const { isMuted } = props;
  return (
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
      <Text style={[glowText.line, italicFace()]}>{shelfQuote(props.description)}</Text>
      <View style={styles.line}>
        <View style={styles.label}>
          <MemberDiscs names={props.members.map(({ name }) => name)} />
          <Text style={glowText.caption}>{`${props.memberCount} gathered`}</Text>
        </View>
        <GlowButton
          label={isMuted ? "NOTICES OFF" : "NOTICES ON"}
          aria-label={isMuted ? "Unmute room notices" : "Mute room notices"}
          onPress={props.onToggleMute}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...glowLook.card, gap: 10 },
  line: { ...glowLook.wrap, justifyContent: "space-between" },
  label: { ...glowLook.row, flexShrink: 1 },
  capitals: { flexShrink: 1, letterSpacing: 0.6 },
  synced: { ...glowLook.row, ...glowLook.badge, gap: 4, paddingHorizontal: 10, paddingVertical: 4 },
  ink: { color: homeOnGlow.ink },
});
