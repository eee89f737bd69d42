import type { BattlePerson } from "../../core/clients/battles-client";
import type { RoleKind } from "../role-grants";

const ROLES = [
  { kind: "host", has: "is_host" },
  { kind: "speaker", has: "is_speaker" },
] as const;

/** The roles that the user can give somebody: hosts give them, and never to themselves. */
export const openRoles = (isHost: boolean, person: BattlePerson): RoleKind[] =>
  isHost && !person.is_you ? ROLES.filter(({ has }) => !person[has]).map(({ kind }) => kind) : [];
