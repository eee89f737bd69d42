import { useEffect } from "react";
import { serverNow } from "../../../platform/server-clock";
import { useSeen } from "../../../ui/user-here";
import type { ZoneMatch } from "../../core/clients/zone-fights-client";
import type { LiveRecord } from "../../core/live/live-record";
import { untilChange } from "./next-look";

/**
 * Looks as soon as a fight is about to change, and again, less and less, until the server has got that far.
 * Out of sight nothing is asked.
 */
export function useChangeLook(
  match: ZoneMatch | undefined,
  { refresh, failure }: Pick<LiveRecord<unknown>, "refresh" | "failure">,
): void {
  const isSeen = useSeen();
  useEffect(() => {
    if (!isSeen) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    let looks = 0;
    const wait = () => {
      clearTimeout(timer);
      const left = untilChange(match, serverNow());
      if (left !== null) timer = setTimeout(look, left * 2 ** Math.max(0, looks - 1));
    };
    const look = async () => {
      looks += 1;
      await refresh();
      // Without a network the regular looks have to do.
      if (!isOver && failure.get() === null) wait();
    };
    wait();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isSeen, match, refresh, failure]);
}
