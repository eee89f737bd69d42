import { useEffect, useEffectEvent } from "react";
import { useStore } from "../../../platform/store";
import { ApiError } from "../../../services/http/api-error";
import type { Session } from "../../../services/http/session";
import { type Battle, loadBattle } from "../../core/battles-client";
import { useLiveRecord } from "../../core/live/use-live-record";
import { pauseOf } from "./fight-facts";

export interface OpenedFight {
  session: Session;
  battle: Battle;
  /** The server has told more of it. */
  onChange: (battle: Battle) => void;
  onBack: () => void;
}

/** A fight as it is now. One that the server no longer knows is left. */
export function useFight({ session, battle: first, onChange, onBack }: OpenedFight) {
  const live = useLiveRecord(first, () => loadBattle(session, first.id), pauseOf);
  const battle = live.value;

  const tell = useEffectEvent(onChange);
  useEffect(() => tell(battle), [battle]);

  const error = useStore(live.failure);
  const isGone = error instanceof ApiError && error.status === 404;
  const leave = useEffectEvent(onBack);
  useEffect(() => {
    if (isGone) leave();
  }, [isGone]);

  return { battle, live };
}
