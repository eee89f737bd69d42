import { memo } from "react";
import type { Session } from "../services/http/session";
import { HomeContentRail } from "./rails/HomeContentRail";
import { HomeExploreRail } from "./rails/HomeExploreRail";
import { HomeGamesRail } from "./rails/HomeGamesRail";
import { HomeRecentRails } from "./rails/HomeRecentRails";
import { HomeZoneRail } from "./rails/HomeZoneRail";

/** Where the cards lead. A way whose feature is off is missing. */
export interface RailWays {
  onOpenAssistant: () => void;
  onOpenFriends: (tab: "requests" | "friends") => void;
  onOpenSuggest?: () => void;
  onOpenFinds?: () => void;
  onOpenFindRooms?: () => void;
  onOpenRoom?: (roomId: string) => void;
  onStartQuickGame?: () => void;
  onOpenBattleZone: () => void;
  onOpenZoneList: (list: "fights" | "fighters") => void;
  onOpenFight?: (battleId: string) => void;
  onOpenFighter?: (userId: string) => void;
  onTryGame?: (gameId: string) => void;
  onOpenAnalyzer?: () => void;
  onOpenContentWriter?: () => void;
}

/** The ways into every feature. What the rest of home learns doesn't draw them anew. */
export const HomeRails = memo(function HomeRails({
  apiBaseUrl,
  deviceKey,
  ...ways
}: Session & RailWays) {
  const session = { apiBaseUrl, deviceKey };
  const openRooms = ways.onOpenFindRooms ?? ways.onOpenFinds;
  return (
    <>
      <HomeGamesRail
        onOpenPublic={ways.onOpenBattleZone}
        onOpenPrivate={openRooms}
        onTryGame={ways.onTryGame}
      />
      <HomeRecentRails
        {...session}
        onOpenRooms={openRooms}
        onOpenRoom={ways.onOpenRoom}
        onStartQuickGame={ways.onStartQuickGame}
      />
      <HomeZoneRail
        {...session}
        onOpenZoneList={ways.onOpenZoneList}
        onOpenFight={ways.onOpenFight}
        onOpenFighter={ways.onOpenFighter}
      />
      <HomeContentRail
        onOpenAnalyzer={ways.onOpenAnalyzer}
        onOpenCuratorix={ways.onOpenFinds}
        onOpenWriter={ways.onOpenContentWriter}
      />
      <HomeExploreRail
        onOpenAssistant={ways.onOpenAssistant}
        onOpenFriends={() => ways.onOpenFriends("friends")}
        onOpenSuggest={ways.onOpenSuggest}
      />
    </>
  );
});
