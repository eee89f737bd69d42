import { useEffect, useEffectEvent } from "react";
import { useStore } from "../../../platform/store";
import { isShutOut } from "../../../services/http/api-error";
import type { Battle } from "../../core/clients/battles-client";
import { useLiveValue } from "../../core/live/use-live-record";
import type { LiveFight } from "../live-fight";
import { pauseOf } from "./fight-facts";

/** A fight as it is now. The server refuses one that was called off, or is the user's to see no more. */
export function useFight(live: LiveFight, onRefused: (refusal: unknown) => void): Battle {
  const failure = useStore(live.failure);
  const isRefused = isShutOut(failure);
  const leave = useEffectEvent(() => onRefused(failure));
  useEffect(() => {
    if (isRefused) leave();
  }, [isRefused]);

  return useLiveValue(live, pauseOf);
}
