import { type Slot, useSlot } from "../../platform/slot";
import type { Store } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { fightOffersLeave } from "../core/battle-copy";
import { useBattles } from "../core/clients/use-battles";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { useZoneBack } from "../core/look/use-zone-back";
import { useOnScreen } from "../core/on-screen";
import { BattleListScreen } from "./BattleListScreen";
import { BattleWatchScreen } from "./BattleWatchScreen";
import type { LiveFight } from "./live-fight";
import { useOpenedBattle } from "./use-opened-battle";

const LIST_PAUSE_MS = 15_000;

interface BattleZoneFlowProps {
  session: Session;
  /** The fight that has the whole screen, if one does. */
  opened: Store<LiveFight | null>;
  /** Ids of fights that are to be opened; "" for the list of them. */
  requests: Slot<string>;
  /** Leads back to where the fight was asked for; false when that was right here. */
  onExitEntry: () => boolean;
}

/** The list of fights, and the one that is open. */
export function BattleZoneFlow(props: BattleZoneFlowProps) {
  const { session, opened, requests, onExitEntry } = props;
  const isOnScreen = useOnScreen();
  const { fight, busyId, error, watch, openById, leave } = useOpenedBattle(session, opened, () => {
    void list.reload();
  });
  const isWatching = fight !== null;
  const list = useBattles(session, {
    enabled: isOnScreen && !isWatching,
    refetchInterval: LIST_PAUSE_MS,
    refetchOnWindowFocus: true,
  });

  useSlot(
    requests,
    (id) => isOnScreen && { id },
    ({ id }) => {
      if (id) openById(id);
      // Who fights in it would lose.
      else if (fight && !fightOffersLeave(fight.record.get())) leave();
    },
  );

  function goBack() {
    leave();
    onExitEntry();
  }
  useZoneBack(isWatching, () => {
    goBack();
    return true;
  });

  const fightId = fight?.record.get().id ?? "list";
  return (
    <ScreenSlide routeKey={fightId} direction={isWatching ? "forward" : "back"}>
      {fight ? (
        <BattleWatchScreen key={fightId} session={session} live={fight} onBack={goBack} />
      ) : (
        <BattleListScreen
          battles={list.answer}
          error={list.error}
          onReload={list.reload}
          busyId={busyId}
          openError={error}
          onWatch={watch}
        />
      )}
    </ScreenSlide>
  );
}
