import { useEffect } from "react";
import type { Store } from "../../../platform/store";
import type { ZoneMatch } from "../../core/clients/zone-fights-client";
import type { LiveRecord } from "../../core/live/live-record";
import { useSeen } from "../../core/user-here";
import { untilTurn } from "./next-look";

/**
 * Looks as soon as a fight is about to change, and again until the server has got that far. `clockLead`:
 * how far its clock is ahead of the phone's, as far as that is known. Out of sight nothing is asked.
 */
export function useTurnLook(
  match: ZoneMatch | undefined,
  clockLead: Store<number | null>,
  { refresh, failure }: Pick<LiveRecord<unknown>, "refresh" | "failure">,
): void {
  const isSeen = useSeen();
  useEffect(() => {
    if (!isSeen) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const wait = () => {
      clearTimeout(timer);
      const left = untilTurn(match, Date.now() + (clockLead.get() ?? 0));
      if (left !== null) timer = setTimeout(look, left);
    };
    const look = async () => {
      await refresh();
      // Without a network the regular looks have to do.
      if (!isOver && failure.get() === null) wait();
    };
    wait();
    const stopClock = clockLead.subscribe(wait);
    return () => {
      isOver = true;
      stopClock();
      clearTimeout(timer);
    };
  }, [isSeen, match, clockLead, refresh, failure]);
}
