export interface HomeContentRailProps {
  onOpenAnalyzer?: () => void;
  onOpenCuratorix?: () => void;
  onOpenWriter?: () => void;
}

/** Not built yet. */
export const HomeContentRail = (_: HomeContentRailProps) => null;
