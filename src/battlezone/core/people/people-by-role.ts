import type { Roles } from "../look/zone-words";

const rank = ({ is_host, is_speaker }: Roles) => (is_host ? 0 : is_speaker ? 1 : 2);

/** Hosts, then speakers, then those who listen; else as they were. */
export const peopleByRole = <Person extends Roles>(people: readonly Person[]): Person[] =>
  [...people].sort((one, other) => rank(one) - rank(other));
