import { useEffect } from "react";
import type { LiveRecord } from "../../core/live/live-record";
import type { ZoneMatch } from "../../core/zone-fights-client";
import { untilTurn } from "./next-look";

/** Looks as soon as a fight is about to change, and again until the server has got that far. */
export function useTurnLook(
  match: ZoneMatch | undefined,
  clockLead: number,
  { refresh, failure }: Pick<LiveRecord<unknown>, "refresh" | "failure">,
): void {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const wait = () => {
      const left = untilTurn(match, Date.now() + clockLead);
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
  }, [match, clockLead, refresh, failure]);
}
