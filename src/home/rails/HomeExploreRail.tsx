export interface HomeExploreRailProps {
  onOpenAssistant?: () => void;
  onOpenFriends?: () => void;
  onOpenSuggest?: () => void;
}

/** Not built yet. */
export const HomeExploreRail = (_: HomeExploreRailProps) => null;
