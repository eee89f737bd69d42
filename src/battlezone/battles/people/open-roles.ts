import type { BattlePerson } from "../../core/clients/battles-client";
import type { RoleKind } from "../role-grants";

const ROLES: readonly RoleKind[] = ["host", "speaker"];

/** The roles that the user can give somebody: hosts give them, and never to themselves. */
export const openRoles = (isHost: boolean, person: BattlePerson): RoleKind[] =>
  isHost && !person.is_you ? ROLES.filter((kind) => !person[`is_${kind}`]) : [];
