import { useEffect, useEffectEvent, useRef } from "react";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { listBattles } from "../core/battles-client";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { useZoneBack } from "../core/look/use-zone-back";
import { useOnScreen } from "../core/on-screen";
import { BattleListScreen } from "./BattleListScreen";
import { BattleWatchScreen } from "./BattleWatchScreen";
import { useOpenedBattle } from "./use-opened-battle";

const LIST_PAUSE_MS = 15_000;

interface BattleZoneFlowProps {
  session: Session;
  /** Another one asks for a fight; 0 for none. */
  fightToken: number;
  /** "" asks for the list alone. */
  fightZoneId: string;
  /** Whether a fight has the whole screen. */
  onWatching: (isWatching: boolean) => void;
  /** Leads back to where the fight was asked for; false when that was right here. */
  onExitEntry: () => boolean;
}

/** The list of fights, and the one that is open. */
export function BattleZoneFlow(props: BattleZoneFlowProps) {
  const { session, fightToken, fightZoneId, onWatching, onExitEntry } = props;
  const isOnScreen = useOnScreen();
  const { fight, busyId, error, watch, openById, leave } = useOpenedBattle(session, () => {
    void list.reload();
  });
  const isWatching = fight !== null;
  const list = useAnswer({
    queryKey: [session.deviceKey, "battles"],
    ask: () => listBattles(session),
    failed: "Could not load battles",
    enabled: isOnScreen && !isWatching,
    refetchInterval: LIST_PAUSE_MS,
    refetchOnWindowFocus: true,
  });

  const seen = useRef(0);
  const follow = useEffectEvent(() => {
    if (fightToken === 0 || fightToken === seen.current) return;
    seen.current = fightToken;
    if (fightZoneId.trim()) openById(fightZoneId.trim());
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each request is followed once it shows
  useEffect(() => {
    if (isOnScreen) follow();
  }, [fightToken, fightZoneId, isOnScreen]);

  const tellWatching = useEffectEvent(onWatching);
  useEffect(() => tellWatching(isWatching), [isWatching]);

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
          battles={{
            items: list.answer ?? [],
            error: list.error,
            isFirstLoad: list.isFirstLoad,
            reload: list.reload,
          }}
          busyId={busyId}
          openError={error}
          onWatch={watch}
        />
      )}
    </ScreenSlide>
  );
}
