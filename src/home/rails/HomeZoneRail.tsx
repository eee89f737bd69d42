import type { Session } from "../../services/http/session";

export interface HomeZoneRailProps extends Session {
  onOpenZone?: () => void;
  onOpenFight?: (battleId: string) => void;
  onOpenFighter?: (userId: string) => void;
}

/** Not built yet. */
export const HomeZoneRail = (_: HomeZoneRailProps) => null;
