import { type Slot, useSlot } from "../../platform/slot";
import { useOnScreen } from "../../ui/on-screen";
import { practiceKindForGame } from "../profile/practice/practice-kinds";
import type { BattleZone, ZoneRequest } from "./battle-zone";
import type { useZoneTabs } from "./use-zone-tabs";

/** Shows the game or the tab that the app asks for, and leaves the rest to the tab. */
export function useZoneRequests(
  requests: Slot<ZoneRequest>,
  zone: BattleZone,
  tabs: ReturnType<typeof useZoneTabs>,
  backToFight?: () => void,
) {
  function follow(request: ZoneRequest) {
    const { leadBack = backToFight } = request;
    const show = request.leadBack ? tabs.begin : tabs.choose;
    if (request.kind === "game") {
      const kind = practiceKindForGame(request.game);
      zone.game.set(kind && { kind, openedAt: Date.now(), leadBack });
      return;
    }
    // It takes the place of whatever lies over the tabs.
    zone.game.set(null);
    zone.opponent.set(null);
    if (request.kind === "fight") {
      show("fights");
      zone.fights.put(request);
    } else if (request.kind === "fighter") {
      show("fighters");
      zone.fighters.put({ ...request, leadBack });
    } else {
      void tabs.openProfile(show);
    }
  }
  const isOnScreen = useOnScreen();
  useSlot(requests, (request) => isOnScreen && request, follow);
}
