import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../../ui/glow/GlowButton";
import type { PrivateZone, ZonePerson } from "../../core/clients/zones-client";
import { FaceGrid } from "../../core/people/FaceGrid";
import { PersonCard } from "../../core/people/PersonCard";
import { peopleByRole } from "../../core/people/people-by-role";
import { personName } from "../../core/people/person-name";
import type { ZoneRoles } from "./use-zone-roles";

interface ZoneRosterProps {
  zone: PrivateZone;
  /** How many of them show. */
  shown: number;
  roles: ZoneRoles;
  /** The user's own microphone; it can be switched by who may talk. */
  mic: { isOn: boolean; canSwitch: boolean; isReady: boolean; toggle: () => void };
  /** Whose microphones are on, by their names in the live room. */
  openMics: ReadonlySet<string>;
  onChallenge: (person: ZonePerson) => void;
}

/** Who is in a private zone. Anybody can be challenged, and hosts give out the microphone and their role. */
export function ZoneRoster({ zone, shown, roles, mic, openMics, onChallenge }: ZoneRosterProps) {
  const people = peopleByRole(zone.people);

  function micOf(person: ZonePerson) {
    const { is_you, is_host, is_speaker, identity } = person;
    const isBusy = roles.isBusyWith(person);
    if (is_you) {
      return {
        isOpen: mic.isOn,
        label: `Turn your mic ${mic.isOn ? "off" : "on"}`,
        disabled: isBusy || !mic.isReady,
        onPress: mic.canSwitch ? mic.toggle : undefined,
      };
    }
    const name = personName(person);
    return {
      isOpen: openMics.has(identity),
      label: is_speaker ? `Take ${name}'s mic` : `Give ${name} the mic`,
      disabled: isBusy,
      // A host may talk, whatever else they are.
      onPress: zone.you_are_host && !is_host ? () => roles.giveMic(person, !is_speaker) : undefined,
    };
  }

  return (
    <FaceGrid people={people.slice(0, shown)} columns={rosterColumns}>
      {(person) => (
        <PersonCard person={person} pictureUrl={person.avatar_url} mic={micOf(person)}>
          {!person.is_you && (
            <View style={styles.buttons}>
              <GlowButton
                label="Challenge"
                aria-label={`Challenge ${personName(person)}`}
                disabled={roles.isBusyWith(person)}
                onPress={() => onChallenge(person)}
                style={styles.button}
              />
              <HostButton zone={zone} person={person} roles={roles} />
            </View>
          )}
        </PersonCard>
      )}
    </FaceGrid>
  );
}

interface HostButtonProps {
  zone: PrivateZone;
  person: ZonePerson | undefined;
  roles: ZoneRoles;
}

/** Makes somebody a host, which can't be taken back. For hosts. */
export const HostButton = ({ zone, person, roles }: HostButtonProps) =>
  zone.you_are_host &&
  person &&
  !person.is_you &&
  !person.is_host && (
    <GlowButton
      label="Host"
      aria-label={`Make ${personName(person)} a host`}
      disabled={roles.isBusyWith(person)}
      onPress={() => roles.giveHost(person)}
      style={styles.button}
    />
  );

/** With its buttons side by side. */
const CARD_WIDTH = 156;

/** How many people of a private zone stand side by side in so many points. */
const rosterColumns = (width = 0): number =>
  Math.min(3, Math.max(2, Math.floor(width / CARD_WIDTH)));

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 6 },
  button: { paddingHorizontal: 10 },
});
