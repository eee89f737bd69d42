import type { BattlePerson } from "../../core/clients/battles-client";
import { PersonCard } from "../../core/people/PersonCard";
import { personName } from "../../core/people/person-name";
import type { RoleGrants } from "../role-grants";
import { openRoles } from "./open-roles";
import { RoleButtons } from "./RoleButtons";

interface RoomPersonCardProps {
  person: BattlePerson;
  /** The user can give roles. */
  isHost: boolean;
  isMicOn: boolean;
  isBusy: boolean;
  /** Turns the user's own microphone on or off, if they may. */
  onYourMic?: () => void;
  onGrant: RoleGrants["grant"];
}

/** Somebody in a private zone. */
export function RoomPersonCard(props: RoomPersonCardProps) {
  const { person, isHost, isMicOn, isBusy, onYourMic, onGrant } = props;
  const roles = openRoles(isHost, person);
  // A host may talk, whatever else they are.
  const canGetMic = roles.includes("speaker") && !person.is_host;
  const giveMic = canGetMic ? () => onGrant("speaker", person) : undefined;
  return (
    <PersonCard
      person={person}
      mic={{
        isOpen: isMicOn,
        label: person.is_you
          ? `Turn your mic ${isMicOn ? "off" : "on"}`
          : `Give ${personName(person)} the mic`,
        disabled: isBusy,
        onPress: person.is_you ? onYourMic : giveMic,
      }}
    >
      <RoleButtons
        person={person}
        roles={roles.filter((kind) => kind === "host")}
        {...{ isBusy, onGrant }}
      />
    </PersonCard>
  );
}
