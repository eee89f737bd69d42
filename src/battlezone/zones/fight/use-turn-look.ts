import { useEffect } from "react";
import { serverNow } from "../../../platform/server-clock";
import type { ZoneMatch } from "../../core/clients/zone-fights-client";
import type { LiveRecord } from "../../core/live/live-record";
import { useSeen } from "../../core/user-here";
import { untilTurn } from "./next-look";

/**
 * Looks as soon as a fight is about to change, and again until the server has got that far. Out of sight
 * nothing is asked.
 */
export function useTurnLook(
  match: ZoneMatch | undefined,
  { refresh, failure }: Pick<LiveRecord<unknown>, "refresh" | "failure">,
): void {
  const isSeen = useSeen();
  useEffect(() => {
    if (!isSeen) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const wait = () => {
      clearTimeout(timer);
      const left = untilTurn(match, serverNow());
      if (left !== null) timer = setTimeout(look, left);
    };
    const look = async () => {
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
