import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { isolated } from "../../../words/isolated";
import { MicBadge } from "../look/MicBadge";
import { roleLabel } from "../look/zone-words";
import { Face } from "./Face";
import { personName } from "./person-name";

interface PersonCardProps {
  person: { display_name: string; is_host: boolean; is_speaker: boolean; is_you: boolean };
  pictureUrl?: string;
  mic: ComponentProps<typeof MicBadge>;
  /** What can be done about them. */
  children?: ReactNode;
}

/** Somebody in a live room, with their microphone. */
export function PersonCard({ person, pictureUrl, mic, children }: PersonCardProps) {
  const name = personName(person);
  const role = roleLabel(person);
  return (
    <View style={styles.card}>
      <View>
        <View accessible role="img" aria-label={`${name}, ${role}`}>
          <Face name={name} pictureUrl={pictureUrl} size={64} />
        </View>
        <MicBadge {...mic} />
      </View>
      {/* Said with the face. */}
      <View aria-hidden style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {person.is_you ? `${isolated(name)} (You)` : name}
        </Text>
        <Text style={styles.role}>{role}</Text>
      </View>
      {children}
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
