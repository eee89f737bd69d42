import { useState } from "react";
import { type Slot, useSlot } from "../../platform/slot";
import { isGone } from "../../services/http/api-error";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { useHardwareBack } from "../../ui/hardware-back";
import { useOnScreen } from "../../ui/on-screen";
import { PageLayer } from "../../ui/PageLayer";
import { fightOffersLeave } from "../core/battle-copy";
import { FIGHTS_PAUSE_MS, useBattles } from "../core/clients/use-battles";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { useFull } from "../core/use-full";
import { BattleListScreen } from "./BattleListScreen";
import { BattleWatchScreen } from "./BattleWatchScreen";
import { type CalledFight, type OpenedFight, useOpenedBattle } from "./use-opened-battle";

interface BattleZoneFlowProps {
  session: Session;
  requests: Slot<CalledFight>;
  /** Hears whether a fight has the whole screen. */
  onFull?: (isFull: boolean) => void;
}

/** The list of fights, and those that are open. */
export function BattleZoneFlow({ session, requests, onFull }: BattleZoneFlowProps) {
  const isOnScreen = useOnScreen();
  const { opened, direction, busyId, error, watch, openById, leave } = useOpenedBattle(session);
  const shown = opened.at(-1);
  const isWatching = shown !== undefined;
  useFull(isWatching, onFull);
  const list = useBattles(session, {
    enabled: !isWatching,
    refetchInterval: FIGHTS_PAUSE_MS,
  });

  /** Whoever is led to the list sees what is on, whichever day they have looked at before. */
  const [visit, setVisit] = useState(0);

  useSlot(
    requests,
    (called) => isOnScreen && called,
    (called) => {
      if (called.fightId) return openById(called);
      setVisit(visit + 1);
      // Who fights in one would lose.
      for (const one of opened) if (!fightOffersLeave(one.fight.record.get())) leave(one);
    },
  );

  function goBack(from: OpenedFight) {
    leave(from);
    from.leadBack?.();
  }
  useHardwareBack(() => shown && goBack(shown), isWatching);

  return (
    <ScreenSlide routeKey={shown?.id ?? "list"} direction={direction}>
      {opened.map((one) => (
        <PageLayer key={one.id} isCovered={one !== shown}>
          <BattleWatchScreen
            session={session}
            live={one.fight}
            onBack={() => goBack(one)}
            // Wherever the fight was opened, the list says why it has closed.
            onRefused={(refusal) =>
              leave(
                one,
                failureText(isGone(refusal) ? null : refusal, "This fight was called off."),
              )
            }
          />
        </PageLayer>
      ))}
      {!isWatching && (
        <BattleListScreen
          key={visit}
          battles={list.answer}
          errorBelow={list.errorBelow}
          onReload={list.reload}
          busyId={busyId}
          openError={error}
          onWatch={watch}
        />
      )}
    </ScreenSlide>
  );
}
