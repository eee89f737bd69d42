import type { BattlePerson } from "../../core/battles-client";
import { roleLabel } from "../../core/look/zone-words";

type Roles = Pick<BattlePerson, "is_host" | "is_speaker">;

export const roleWords = (person: Roles): string => roleLabel(person, "Listening");

const rank = ({ is_host, is_speaker }: Roles) => (is_host ? 0 : is_speaker ? 1 : 2);

/** Hosts, then speakers, then those who listen; else as they were. */
export const peopleByRole = <Person extends Roles>(people: readonly Person[]): Person[] =>
  [...people].sort((one, other) => rank(one) - rank(other));
