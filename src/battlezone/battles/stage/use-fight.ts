import { useEffect, useEffectEvent } from "react";
import { useStore } from "../../../platform/store";
import { isGone } from "../../../services/http/api-error";
import type { Battle } from "../../core/clients/battles-client";
import { useLiveValue } from "../../core/live/use-live-record";
import type { LiveFight } from "../live-fight";
import { pauseOf } from "./fight-facts";

/** A fight as it is now. One that was called off the server no longer knows. */
export function useFight(live: LiveFight, onCalledOff: () => void): Battle {
  const isUnknown = isGone(useStore(live.failure));
  const leave = useEffectEvent(onCalledOff);
  useEffect(() => {
    if (isUnknown) leave();
  }, [isUnknown]);

  return useLiveValue(live, pauseOf);
}
