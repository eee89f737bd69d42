import { StyleSheet, View } from "react-native";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import type { Session } from "../../services/http/session";
import { joinOnce } from "../../services/rooms/join-once";
import type { RoomInviteToken } from "../../services/rooms/room-invite";
import { acceptRoomInvite } from "../../services/rooms/room-invites-client";
import type { RoomListItem } from "../../services/rooms/room-records";
import { joinPublicRoom } from "../../services/rooms/rooms-client";
import { useSave } from "../../services/use-save";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowSheet } from "../../ui/glow/GlowSheet";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { countOf } from "../../words/count-of";
import { isolated } from "../../words/isolated";

/** A room that the user would have to join. */
export interface JoinPrompt {
  room: RoomListItem;
  /** Of the invite that led to the room, which may not be public. */
  inviteToken?: RoomInviteToken;
}

interface JoinRoomDialogProps {
  session: Session;
  prompt: JoinPrompt;
  onCancel: () => void;
  onJoined: (roomId: string) => void;
}

/** Says what a room is, and joins it when the user wants to. */
export function JoinRoomDialog({ session, prompt, onCancel, onJoined }: JoinRoomDialogProps) {
  const { room, inviteToken } = prompt;
  const { isSaving, error, save } = useSave("Could not join");

  const confirmJoin = () =>
    save(async () => {
      await joinOnce(session, room.id, () =>
        inviteToken ? acceptRoomInvite(session, inviteToken) : joinPublicRoom(session, room.id),
      );
      return room.id;
    }, onJoined);

  const description = room.description.trim();
  return (
    <GlowSheet
      visible
      title={room.name}
      hint="Join this room"
      error={error}
      isBusy={isSaving}
      onClose={onCancel}
      footer={
        <View style={styles.buttons}>
          <GlowButton
            large
            label="Cancel"
            disabled={isSaving}
            onPress={onCancel}
            style={styles.button}
          />
          <GlowButton
            large
            tone="bright"
            label={isSaving ? "Joining" : "Join"}
            aria-label="Join"
            disabled={isSaving}
            onPress={confirmJoin}
            style={styles.button}
          />
        </View>
      }
    >
      <ResourceThumb omitEmpty remoteUrl={room.cover_image_url} style={styles.cover} />
      {description ? <Text style={glowText.line}>{description}</Text> : null}
      <Text style={glowText.caption}>{factsOf(room)}</Text>
    </GlowSheet>
  );
}

/** "3 members · by Asha · 2 new" */
const factsOf = ({ member_count, owner_name, unseen_count }: RoomListItem) =>
  [
    countOf(member_count, "member"),
    owner_name && `by ${isolated(owner_name)}`,
    unseen_count > 0 && `${unseen_count} new`,
  ]
    .filter(Boolean)
    .join(" · ");

const styles = StyleSheet.create({
  cover: { width: "100%", aspectRatio: 16 / 9, borderRadius: 16 },
  buttons: { flexDirection: "row", gap: 10 },
  button: { flex: 1 },
});
