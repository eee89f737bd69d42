import { roleLabel } from "../look/zone-words";

interface Roles {
  is_host: boolean;
  is_speaker: boolean;
}

const rank = ({ is_host, is_speaker }: Roles) => (is_host ? 0 : is_speaker ? 1 : 2);

/** Hosts, then speakers, then those who listen; else as they were. */
export const peopleByRole = <Person extends Roles>(people: readonly Person[]): Person[] =>
  [...people].sort((one, other) => rank(one) - rank(other));

export const roleWords = (person: Roles): string => roleLabel(person, "Listening");
