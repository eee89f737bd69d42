import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { MicBadge } from "../../core/look/MicBadge";
import { Face } from "../../core/people/Face";
import { roleWords } from "../../core/people/people-by-role";
import { personName } from "../../core/people/person-name";
import type { ZonePerson } from "../../core/zones-client";
import type { RoleGrants } from "../role-grants";
import { openRoles } from "./open-roles";
import { RoleButtons } from "./RoleButtons";

interface RoomCardProps {
  person: ZonePerson;
  /** The user can give roles. */
  isHost: boolean;
  isMicOn: boolean;
  isBusy: boolean;
  isResting: boolean;
  /** Turns the user's own microphone on or off, if they may. */
  onYourMic?: () => void;
  onGrant: RoleGrants["grant"];
}

/** Somebody in a private zone. */
export function RoomCard(props: RoomCardProps) {
  const { person, isHost, isMicOn, isBusy, isResting, onYourMic, onGrant } = props;
  const name = personName(person);
  const role = person.is_host || person.is_speaker ? roleWords(person) : "Listener";
  const roles = openRoles(isHost, person);
  const giveMic = roles.includes("speaker") ? () => onGrant("speaker", person) : undefined;
  return (
    <View style={styles.card}>
      <View>
        <View accessible role="img" aria-label={`${name}, ${role}`}>
          <Face name={name} pictureUrl={person.avatar_url} size="large" />
        </View>
        <MicBadge
          isOpen={isMicOn}
          label={person.is_you ? `Turn your mic ${isMicOn ? "off" : "on"}` : `Give ${name} the mic`}
          disabled={isBusy}
          onPress={person.is_you ? onYourMic : giveMic}
        />
      </View>
      {/* Said with the face. */}
      <View aria-hidden style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {person.is_you ? `${name} (You)` : name}
        </Text>
        <Text style={styles.role}>{role}</Text>
      </View>
      <RoleButtons
        person={person}
        roles={roles.filter((kind) => kind === "host")}
        {...{ isBusy, isResting, onGrant }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: "center", gap: 8, paddingHorizontal: 2 },
  words: {
    alignItems: "center",
    maxWidth: "100%",
    paddingHorizontal: 4,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: homeOnGlow.plate,
  },
  name: { ...glowText.label, textAlign: "center" },
  role: { ...glowText.caption, textAlign: "center" },
});
