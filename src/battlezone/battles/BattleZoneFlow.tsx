import { type Slot, useSlot } from "../../platform/slot";
import { isGone } from "../../services/http/api-error";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { useHardwareBack } from "../../ui/hardware-back";
import { useOnScreen } from "../../ui/on-screen";
import { fightOffersLeave } from "../core/battle-copy";
import { FIGHTS_PAUSE_MS, useBattles } from "../core/clients/use-battles";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { useFull } from "../core/use-full";
import { BattleListScreen } from "./BattleListScreen";
import { BattleWatchScreen } from "./BattleWatchScreen";
import { type CalledFight, useOpenedBattle } from "./use-opened-battle";

interface BattleZoneFlowProps {
  session: Session;
  requests: Slot<CalledFight>;
  /** Hears whether a fight has the whole screen. */
  onFull?: (isFull: boolean) => void;
}

/** The list of fights, and the one that is open. */
export function BattleZoneFlow({ session, requests, onFull }: BattleZoneFlowProps) {
  const isOnScreen = useOnScreen();
  const { opened, busyId, error, watch, openById, leave } = useOpenedBattle(session);
  const isWatching = opened !== null;
  useFull(isWatching, onFull);
  const list = useBattles(session, {
    enabled: !isWatching,
    refetchInterval: FIGHTS_PAUSE_MS,
  });

  useSlot(
    requests,
    (called) => isOnScreen && called,
    (called) => {
      if (called.fightId) openById(called);
      // Who fights in it would lose.
      else if (opened && !fightOffersLeave(opened.fight.record.get())) leave();
    },
  );

  function goBack() {
    leave();
    opened?.leadBack?.();
  }
  useHardwareBack(goBack, isWatching);

  const fightId = opened?.fight.record.get().id ?? "list";
  return (
    <ScreenSlide routeKey={fightId} direction={isWatching ? "forward" : "back"}>
      {opened ? (
        <BattleWatchScreen
          key={fightId}
          session={session}
          live={opened.fight}
          onBack={goBack}
          // Wherever the fight was opened, the list says why it has closed.
          onRefused={(refusal) =>
            leave(failureText(isGone(refusal) ? null : refusal, "This fight was called off."))
          }
        />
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
