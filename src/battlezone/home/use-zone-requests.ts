import { useEffect } from "react";
import { useSlot } from "../../platform/slot";
import { practiceKindForGame } from "../profile/practice/practice-kinds";
import type { BattleZone, ZoneRequest } from "./battle-zone";
import type { useZoneTabs } from "./use-zone-tabs";

/** Shows the game or the tab that the app asks for, and leaves the rest to the tab. */
export function useZoneRequests(
  zone: BattleZone,
  isActive: boolean,
  { choose, openProfile }: ReturnType<typeof useZoneTabs>,
) {
  function follow(request: ZoneRequest) {
    if (request.kind === "game") {
      const kind = practiceKindForGame(request.game);
      zone.game.set(kind && { kind, openedAt: Date.now() });
      return;
    }
    // It takes the place of whatever lies over the tabs.
    zone.game.set(null);
    zone.opponent.set(null);
    if (request.kind === "fight") {
      choose("fights");
      zone.fights.requests.put(request.fightId);
    } else if (request.kind === "fighter") {
      choose("fighters");
      if (request.userId) zone.fighters.requests.put(request.userId);
      else zone.fighters.opened.set({ pages: [], direction: "back" });
    } else {
      void openProfile();
    }
  }
  useSlot(zone.requests, (request) => isActive && request, follow);
  // What else is open is found again after another screen. A game would begin anew by itself.
  useEffect(() => () => zone.game.set(null), [zone]);
}
