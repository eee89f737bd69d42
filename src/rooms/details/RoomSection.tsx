import { StyleSheet, View } from "react-native";
import { mayManageRoom, ownsRoom } from "../../services/rooms/room-roles";
import type { Save } from "../../services/use-saves";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowSection } from "../../ui/glow/GlowSection";
import { GlowSwitch } from "../../ui/glow/GlowSwitch";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { useSettledRows } from "../../ui/settled-rows";
import { Text } from "../../ui/text";
import { countOf } from "../../words/count-of";
import type { OpenRoom } from "../room/open-room";
import { CountBar } from "./CountBar";
import { DividedRows } from "./DividedRows";
import { RoomTexts } from "./RoomTexts";
import { TextButton, TextRowButton } from "./TextButton";
import type { RoomActions } from "./use-room-actions";

interface RoomSectionProps {
  open: OpenRoom;
  loadedPosts: number;
  actions: RoomActions;
  /** What is under way, by its name. */
  saving: readonly string[];
  save: Save;
}

/** The room as a whole: what it is, who may come, and the way out. */
export function RoomSection({ open, loadedPosts, actions, saving, save }: RoomSectionProps) {
  const { room } = open;
  const invites = useSettledRows(actions.openInvites, "id");
  const isOwner = ownsRoom(room.role);
  const busy = (part: string) => {
    const isSaving = saving.includes(part);
    return { "aria-busy": isSaving, disabled: isSaving };
  };
  const counts = [
    { count: room.member_count, label: "Members" },
    { count: room.post_count ?? loadedPosts, label: "Posts" },
    { count: room.collections.length, label: "Collections" },
  ];
  return (
    <GlowSection title={isOwner ? "Name and description" : "Room"}>
      {!isOwner && room.description.trim() !== "" && (
        <Text style={styles.quote}>{room.description.trim()}</Text>
      )}
      <CountBar cells={counts} />
      <Text style={glowText.lede}>{roomLine(room)}</Text>
      {isOwner ? (
        <>
          <RoomTexts open={open} isSaving={saving.includes("texts")} save={save} />
          <View style={glowLook.row}>
            <View style={styles.words}>
              <Text style={glowText.line}>Public</Text>
              <Text style={glowText.caption}>Anyone can find and join this room</Text>
            </View>
            <GlowSwitch
              label="Public room"
              value={room.is_public}
              disabled={saving.includes("public")}
              onValueChange={actions.makePublic}
            />
          </View>
        </>
      ) : (
        <GlowButton large label="Leave" onPress={actions.leave} {...busy("leave")} />
      )}
      <View style={glowLook.wrap}>
        {isOwner && (
          <GlowButton
            label="Share"
            aria-label="Share link"
            onPress={actions.share}
            style={styles.button}
            {...busy("share")}
          />
        )}
        <GlowButton
          label="Invite"
          aria-label="Invite link"
          onPress={actions.invite}
          style={styles.button}
          {...busy("invite")}
        />
        <GlowButton
          label={room.muted ? "Unmute" : "Mute"}
          aria-label={room.muted ? "Unmute room" : "Mute room"}
          onPress={actions.toggleMute}
          style={styles.button}
          {...busy("mute")}
        />
      </View>
      {actions.inviteMessage && (
        <Text selectable style={styles.message}>
          {actions.inviteMessage}
        </Text>
      )}
      {mayManageRoom(room.role) && invites.length > 0 && (
        <DividedRows>
          {invites.map((invite) => (
            <TextRowButton
              key={invite.id}
              row={invite}
              label="Revoke invite"
              done="Revoked"
              onPress={() => actions.revoke(invite.id)}
              {...busy(invite.id)}
            />
          ))}
        </DividedRows>
      )}
      {isOwner && <TextButton label="Delete room" onPress={actions.remove} {...busy("delete")} />}
    </GlowSection>
  );
}

/** "7 members · Muted · admin" */
function roomLine(room: { member_count: number; muted: boolean; role: string }): string {
  return [countOf(room.member_count, "member"), room.muted && "Muted", room.role.trim()]
    .filter(Boolean)
    .join(" · ");
}

const styles = StyleSheet.create({
  quote: {
    ...glowText.line,
    paddingStart: 12,
    borderStartWidth: 2,
    borderColor: homeOnGlow.chipLine,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  // As wide as each other while the words fit.
  button: { flexGrow: 1, flexBasis: 84 },
  message: {
    ...glowText.lede,
    padding: 14,
    borderRadius: 18,
    color: homeOnGlow.ink,
    backgroundColor: homeOnGlow.chip,
  },
});
