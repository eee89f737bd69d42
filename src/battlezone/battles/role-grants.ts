import type { BattlePerson } from "../core/clients/battles-client";

export type RoleKind = "host" | "speaker";

/** How a host hands out roles. One at a time. */
export interface RoleGrants {
  /** "host:" or "speaker:" and the id of who is being made one; "" for nobody. */
  busyKey: string;
  /** Why the last one failed. */
  error: string;
  grant: (kind: RoleKind, person: BattlePerson) => void;
}
