export interface HomeGamesRailProps {
  onOpenPublic: () => void;
  onOpenPrivate?: () => void;
  onTryGame?: (gameId: string) => void;
}

/** Not built yet. */
export const HomeGamesRail = (_: HomeGamesRailProps) => null;
