import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../../../ui/CalmButton";
import { homeOnGlow } from "../../../../ui/glow/glow";
import { glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { MicBadge } from "../../../core/look/MicBadge";
import { roleLabel } from "../../../core/look/zone-words";
import { Face } from "../../../core/people/Face";
import { FaceGrid } from "../../../core/people/FaceGrid";
import { personName } from "../../../core/people/person-name";
import type { ZonePerson } from "../../../core/zones-client";

interface PickGridProps {
  people: readonly ZonePerson[];
  /** Whose microphones are open, by their names in the live room. */
  openMics: ReadonlySet<string>;
  pickedId: string | null;
  disabled: boolean;
  onPick: (userId: string) => void;
}

/** Somebody of a zone to be challenged. */
export const PickGrid = ({ people, openMics, pickedId, disabled, onPick }: PickGridProps) => (
  <FaceGrid people={people}>
    {(person) => {
      const name = personName(person);
      const isPicked = person.user_id === pickedId;
      return (
        <CalmButton
          aria-label={isPicked ? `${name} picked` : `Pick ${name}`}
          aria-selected={isPicked}
          disabled={disabled}
          pressScale={0.98}
          onPress={() => onPick(person.user_id)}
          style={[styles.person, isPicked && styles.picked, disabled && styles.resting]}
        >
          <View>
            <Face name={name} pictureUrl={person.avatar_url} size="large" />
            <MicBadge isOpen={openMics.has(person.identity)} label={name} />
          </View>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={2} style={styles.role}>
            {roleLabel(person)}
          </Text>
        </CalmButton>
      );
    }}
  </FaceGrid>
);

const styles = StyleSheet.create({
  person: {
    alignItems: "center",
    gap: 4,
    marginHorizontal: 2,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: "transparent",
  },
  picked: { borderColor: homeOnGlow.ink, backgroundColor: homeOnGlow.chip },
  resting: { opacity: 0.45 },
  name: { ...glowText.label, maxWidth: "100%", paddingHorizontal: 4 },
  role: { ...glowText.caption, textAlign: "center" },
});
